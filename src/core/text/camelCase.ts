export type CamelCase<Name extends string> = Name extends `${infer Head}_${infer Rest}`
  ? `${Lowercase<Head>}${Capitalize<CamelCase<Rest>>}`
  : Lowercase<Name>;

/** Turns the name of an enumeration's member into the key that the server uses: "SEVEN_DAY" becomes "sevenDay". */
export const camelCase = <Name extends string>(name: Name): CamelCase<Name> =>
  name.toLowerCase().replaceAll(/_(\w)/g, (_, letter: string) => letter.toUpperCase()) as CamelCase<Name>;
