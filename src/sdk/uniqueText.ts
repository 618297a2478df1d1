import { md5 } from 'js-md5';

/** Generates a random unique id. */
export const uniqueText = (): string => md5(`${Math.random()}${Math.random()}`);

/** Whether a text was generated, and not chosen by somebody. */
export const isUniqueText = (text: string): boolean => /^[\da-f]{32}$/.test(text);
