import { environmentFor } from './environment.base';

/** The build for ordinary browsers: tables, and the sign-in of every corporate role. */
export const environment = environmentFor(false);
