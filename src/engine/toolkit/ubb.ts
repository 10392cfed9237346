const escapes: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;' };

const opening: Record<string, (value: string) => string> = {
  b: () => '<b>',
  i: () => '<i>',
  u: () => '<u>',
  color: (value) => `<font color="${value}">`,
  size: (value) => `<font fontSize="${value}">`,
  url: (value) => `<a href="${value}" underline>`,
};

const closing: Record<string, string> = { b: 'b', i: 'i', u: 'u', color: 'font', size: 'font', url: 'a' };

const TAG = /\[(\/?)(b|i|u|color|size|url)(?:=([^\]"]*))?\]/g;

/** Turns "[color=#ff0000]…[/color]" and its like into the mark-up of labels. */
export function ubbToHtml(text: string): string {
  const plain = text.replace(/[<>&]/g, (sign) => escapes[sign]);
  return plain.replace(TAG, (_all, end, name, value = '') => (end ? `</${closing[name]}>` : opening[name](value)));
}

/** Leaves the tags out. */
export function withoutUbb(text: string): string {
  return text.replace(TAG, '');
}
