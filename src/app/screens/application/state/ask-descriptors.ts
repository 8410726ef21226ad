import { forkJoin, map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { BasvuruBolumu } from '../../../core/api/records-applications';
import { Descriptors, readList } from '../rules/descriptors';

/** Requests the three lists of a section at once. They count only when all have arrived. */
export function askDescriptors(
  genel: GenelService,
  key: string,
  bolum: BasvuruBolumu,
): Observable<Descriptors | undefined> {
  return forkJoin([
    genel.GetirBilgiListesi(key, bolum, 'servis').pipe(map(readList)),
    genel.GetirBilgiListesi(key, bolum, 'kullanici').pipe(map(readList)),
    genel.GetirBelgeListesi(key, bolum, 'kullanici').pipe(map(readList)),
  ]).pipe(
    map(
      ([servis, kullanici, belgeler]) =>
        servis && kullanici && belgeler && { servis, kullanici, belgeler },
    ),
  );
}
