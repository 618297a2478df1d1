import { byLanguage } from './byLanguage';

/** Puts a name in the brackets of the player's language. */
export const bracketed = (name: string): string => byLanguage(`【${name}】`, `[${name}]`);

/** Joins a label and its value with the colon of the player's language. */
export const labelled = (label: string, value: string): string => label + byLanguage('：', ': ') + value;

/** Joins names with the comma of the player's language. */
export const listed = (names: readonly string[]): string => names.join(byLanguage('，', ', '));

/** Joins two phrases, with a space between them in English. */
export const spaced = (first: string, second: string): string => first + byLanguage('', ' ') + second;
