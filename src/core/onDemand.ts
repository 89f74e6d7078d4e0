type Operation = (...given: never[]) => Promise<unknown>

/** These operations of an object whose code is fetched at the first call. */
export function onDemand<Name extends string, Owner extends Record<Name, Operation>>(
  load: () => Promise<Owner>,
  names: readonly Name[],
): Pick<Owner, Name> {
  const operation =
    (name: Name) =>
    async (...given: never[]) =>
      (await load())[name](...given)
  return Object.fromEntries(names.map((name) => [name, operation(name)])) as Pick<Owner, Name>
}
