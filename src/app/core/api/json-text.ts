import { JsonText } from './records';

/** Parses a record that the server sends as a JSON string. */
export const readJson = <T>(text: JsonText<T> | null | undefined): T | undefined =>
  text ? (JSON.parse(text) as T) : undefined;
