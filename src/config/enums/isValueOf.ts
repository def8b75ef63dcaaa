/** Whether a text from outside is one of an enumeration's values: `isValueOf(EPayCenterViewNode, node)`. */
export function isValueOf<Value extends string>(
  enumeration: Readonly<Record<string, Value>>,
  text: unknown,
): text is Value {
  return Object.values<unknown>(enumeration).includes(text);
}
