import { JsUtil as Base } from '../../src/core/platform/jsUtil';

/** Also reads the query by place, and other texts of the same form. */
export class JsUtil extends Base {
  static getQueryStringByIndex(index: number): string {
    const pair = JsUtil.getQueryString()[index] ?? '';
    return pair.slice(pair.indexOf('=') + 1);
  }

  static getValueFromParams(name: string, params?: string | null): string | null {
    const wanted = `${name}=`.toLowerCase();
    const pair = params?.split('&').find((one) => one.toLowerCase().startsWith(wanted));
    return pair ? decodeURIComponent(pair.slice(wanted.length)) : null;
  }
}
