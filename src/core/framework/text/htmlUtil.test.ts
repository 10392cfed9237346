import { expect, test } from 'vitest';
import { parseHTML, type RichStyle } from '../../../engine/toolkit/richTextReader';
import { HtmlUtil } from './htmlUtil';

const red = (text: string) => `<font color="#FF0000">${text}</font>`;
const green = (text: string) => `<font color="#00CC00">${text}</font>`;

test('amounts are coloured by whether they are enough', () => {
  const cases: [string, string][] = [
    [HtmlUtil.getNumText(3, 5), `${red('3')}/5`],
    [HtmlUtil.getNumText(5, 5), `${green('5')}/5`],
    [HtmlUtil.getNumText(2.5, 5), `${red('2.50')}/5`],
    [HtmlUtil.getNumText(123456, 200000, true), `${red('123K')}/200K`],
    [HtmlUtil.getAntiNumText(5, 5), `${red('5')}/5`],
    [HtmlUtil.getHaveNumText(1, 9), `${green('1')}/9`],
    [HtmlUtil.getHaveNumText(0, 9), `${red('0')}/9`],
    [HtmlUtil.getColorText('plain', ''), 'plain'],
    [HtmlUtil.qualityColor(5), '#F99031'],
    [HtmlUtil.qualityColor(6), '#FFFFFF'],
  ];
  for (const [text, expected] of cases) expect(text).toBe(expected);
});

test('a player cannot write mark-up', () => {
  const name = `</font><font color='red'>"&lt;"`;
  const style = { color: '#000000' } as RichStyle;
  const runs = parseHTML(HtmlUtil.getColorText(HtmlUtil.escape(name), '#FF0000'), style);
  expect(runs).toEqual([{ text: name, style: { color: '#FF0000' } }]);
});
