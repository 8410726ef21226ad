export { BelgeGonderComponent } from '../projects/belge-gonder/belge-gonder.component';
