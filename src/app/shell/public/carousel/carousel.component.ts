import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { debounceTime, Subject } from 'rxjs';
import { IcerikKaydi } from '../../../core/api/records-site';
import { DefaultImageDirective } from '../../../shared/default-image.directive';
import { PicturePipe } from '../picture.pipe';

export interface CarouselOptions {
  /** The width of one slide, as a CSS length. */
  width: string;
  /** Whether a slide shows its title above its picture. */
  titles: boolean;
}

/** Shows slides side by side. They move only when the user swipes or presses an arrow. */
@Component({
  selector: 'app-carousel',
  imports: [DefaultImageDirective, MatIcon, MatIconButton, PicturePipe, TranslatePipe],
  host: { '(window:resize)': 'measure()', '[style.--slide]': 'options().width' },
  templateUrl: './carousel.component.html',
  styleUrl: './carousel.component.scss',
})
export class CarouselComponent {
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');

  readonly items = input.required<IcerikKaydi[]>();
  readonly options = input.required<CarouselOptions>();

  /** The number of scroll positions. It is below the number of slides when several show at once. */
  private readonly count = signal(1);
  protected readonly front = signal(0);
  protected readonly scrolled = new Subject<void>();
  protected readonly dots = computed(() => Array.from({ length: this.count() }, (_, dot) => dot));

  constructor() {
    afterRenderEffect(() => {
      if (this.items().length) this.measure();
    });
    // Measure only after scrolling ends, so that quick presses of an arrow add up.
    this.scrolled.pipe(debounceTime(100), takeUntilDestroyed()).subscribe(() => this.measure());
  }

  protected move(slides: number): void {
    this.front.update((front) => Math.max(0, Math.min(front + slides, this.count() - 1)));
    this.track().nativeElement.scrollTo({ left: this.front() * this.step() });
  }

  protected measure(): void {
    const { scrollLeft, scrollWidth, clientWidth } = this.track().nativeElement;
    this.count.set(this.stepsTo(scrollWidth - clientWidth) + 1);
    this.front.set(this.stepsTo(scrollLeft));
  }

  /** The last step is shorter than a slide when several slides show at once. */
  private stepsTo(left: number): number {
    return Math.ceil(left / this.step() - 0.1);
  }

  private step(): number {
    const [first, second] = this.track().nativeElement.children as unknown as HTMLElement[];
    return first && second
      ? second.offsetLeft - first.offsetLeft
      : this.track().nativeElement.clientWidth;
  }
}
