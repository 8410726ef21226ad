import { JsonText } from './records';

/** The record of an answer that comes as JSON in a text. */
export const readJson = <T>(text: JsonText<T> | null | undefined): T | undefined =>
  text ? (JSON.parse(text) as T) : undefined;
