const TEXT = 3;

/** What is read of a node of an XML document. */
export interface XmlNode {
  readonly nodeType: number;
  readonly nodeName: string;
  readonly nodeValue: string | null;
  readonly childNodes: ArrayLike<XmlNode>;
  readonly attributes?: ArrayLike<{ readonly name: string; readonly value: string }>;
}

const ATTRIBUTES = '@attributes';

/** Turns an XML document into plain records: children by their names, a list where a name comes again. */
export const XmlUtil = {
  /** An element that holds only text becomes that text. */
  xmlToJson(node: XmlNode): any {
    const children = Array.from(node.childNodes ?? []);
    const isText = children.length > 0 && children.every(({ nodeType }) => nodeType === TEXT);
    return isText ? children.map(({ nodeValue }) => nodeValue).join('') : recordOf(node, XmlUtil.xmlToJson);
  },

  xmlToJson2: (node: XmlNode): any => recordOf(node, XmlUtil.xmlToJson2),

  getAttributeValue: (record: any, name: string): any => record[ATTRIBUTES]?.[name] ?? record[name],
};

function recordOf(node: XmlNode, convert: (node: XmlNode) => any): any {
  if (node.nodeType === TEXT) return node.nodeValue;
  const record: any = {};
  const attributes = Array.from(node.attributes ?? []);
  if (attributes.length > 0)
    record[ATTRIBUTES] = Object.fromEntries(attributes.map(({ name, value }) => [name, value]));
  const byName = new Map<string, any[]>();
  for (const child of Array.from(node.childNodes ?? [])) {
    const same = byName.get(child.nodeName) ?? [];
    byName.set(child.nodeName, [...same, convert(child)]);
  }
  for (const [name, children] of byName) record[name] = children.length > 1 ? children : children[0];
  return record;
}
