/** How a stretch of text is drawn. */
export interface RichStyle {
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  /** The text's colour when absent. */
  underlineColor?: string;
  /** Width of the outline; 0 = none. */
  stroke: number;
  strokeColor: string;
  /** Added to the height of each line. */
  leading: number;
  /** What a tap on the text hands on. */
  linkData?: string;
}

export interface Run {
  text: string;
  style: RichStyle;
}

const tags: Record<string, Partial<RichStyle>> = { b: { bold: true }, i: { italic: true }, u: { underline: true } };

/** The attributes that count, and what each does to the style. All others are ignored. */
const attributes: Record<string, (style: RichStyle, value: string) => void> = {
  bold: (style) => (style.bold = true),
  italic: (style) => (style.italic = true),
  underline: (style) => (style.underline = true),
  fontSize: (style, value) => (style.fontSize = Number(value) || style.fontSize),
  stroke: (style, value) => (style.stroke = Number(value) || 0),
  leading: (style, value) => (style.leading = Number(value) || 0),
  color: (style, value) => (style.color = value),
  strokeColor: (style, value) => (style.strokeColor = value),
  underlineColor: (style, value) => (style.underlineColor = value),
  font: (style, value) => (style.font = value),
  href: (style, value) => (style.linkData = value),
};

const references: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&quot;': '"', '&amp;': '&' };

/** Turns character references back: text that players wrote comes with them, so that it can't bring mark-up. */
function readReferences(text: string): string {
  return text.replace(/&(?:lt|gt|quot|amp);/g, (reference) => references[reference]);
}

/** Reads the small mark-up of labels into runs of one style each. Broken mark-up is logged and read on. */
export function parseHTML(text: string, base: RichStyle): Run[] {
  const runs: Run[] = [];
  const open: { name: string; style: RichStyle }[] = [];
  let style = base;
  let at = 0;

  function match(pattern: RegExp): RegExpExecArray | null {
    pattern.lastIndex = at;
    const found = pattern.exec(text);
    if (found) at = pattern.lastIndex;
    return found;
  }

  while (at < text.length) {
    const plain = match(/[^<]+/y);
    if (plain) {
      runs.push({ text: readReferences(plain[0]), style });
      continue;
    }
    const closing = match(/<\/([\w:-]+)>/y);
    if (closing) {
      const element = open.pop();
      if (!element) continue;
      if (element.name !== closing[1]) console.warn(`Unclosed tag: ${element.name}`);
      style = element.style;
      continue;
    }
    const name = match(/<([\w:-]+)/y)?.[1];
    if (!name) break;
    open.push({ name, style });
    style = { ...style, ...tags[name] };
    for (let found = match(ATTRIBUTE); found; found = match(ATTRIBUTE)) {
      const value = readReferences(found[2] ?? found[3] ?? found[4] ?? '');
      if (Object.hasOwn(attributes, found[1])) attributes[found[1]](style, value);
    }
    if (!match(/\s*>/y)) console.warn(`Incomplete tag: ${name}`);
  }
  for (const { name } of open.reverse()) console.warn(`Unclosed tag: ${name}`);
  return runs;
}

const ATTRIBUTE = /\s+(\w+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|(\w*)))?/y;

/** The lines of a text. */
export function tokenize(text: string): string[] {
  return text.replace(/\r/g, '').split('\n');
}
