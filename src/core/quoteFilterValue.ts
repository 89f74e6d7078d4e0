/** A value for the `or`, `and` and `in` filters of the backend client, which read commas, points and brackets. */
export const quoteFilterValue = (value: string): string => `"${value.replace(/[\\"]/g, '\\$&')}"`

/** The list that an `in` filter takes, as in `.filter('id', 'in', listFilterValues(ids))`. */
export const listFilterValues = (values: Iterable<string>): string =>
  `(${[...values].map(quoteFilterValue).join(',')})`
