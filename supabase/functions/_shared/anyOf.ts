/** The list of an `in` filter. The client's own leaves a quotation mark inside a text as it is. */
export const anyOf = (texts: Iterable<string>): string =>
  `(${[...new Set(texts)].map((text) => `"${text.replace(/[\\"]/g, '\\$&')}"`).join(',')})`
