import { environmentFor } from './environment.base';

/** The phone build, which is the product. */
export const environment = environmentFor(true);
