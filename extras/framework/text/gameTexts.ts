import { HtmlUtil as HtmlBase } from '../../../src/core/framework/text/htmlUtil';
import { StringUtil as Base } from '../../../src/core/framework/text/stringUtil';

/** Also writes a value as JSON; what can't be written gives ''. */
export class StringUtil extends Base {
  static $objToJson(value: unknown): string {
    try {
      return JSON.stringify(value) ?? '';
    } catch {
      return '';
    }
  }
}

export class HtmlUtil extends HtmlBase {
  static setImgText(label: { text: string }, text: string): void {
    label.text = text;
  }
}
