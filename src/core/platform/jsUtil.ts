/** The address of the page that runs the program. */
const pageAddress = (): string => (globalThis as { location?: Location }).location?.href ?? '';

/** Reads the query of the page's address. */
export class JsUtil {
  /** "name=value" of each pair, or '' when there is no query. */
  static getQueryString(): string[] | '' {
    return pageAddress().match(/(?<=[?&])[^?&#]+=[^?&#]*/g) ?? '';
  }

  static getQueryStringByName(name: string): string {
    const wanted = `${name}=`.toLowerCase();
    const pair = [...JsUtil.getQueryString()].find((one) => one.toLowerCase().startsWith(wanted));
    return pair?.slice(wanted.length) ?? '';
  }
}
