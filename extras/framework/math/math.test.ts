import { expect, it } from 'vitest';
import { type XmlNode, XmlUtil } from '../data/xmlUtil';
import { MathUtil } from './mathUtil';
import { RandomUtil } from './randomUtil';

it('steps, ranges and compares', () => {
  const { movePos, getRangeValue, equal, gcd, getAngle } = MathUtil;
  expect([movePos(0, 5, 3), movePos(3, 5, 3), movePos(5, 0, -3)]).toEqual([3, 5, 2]);
  expect([getRangeValue(12, 0, 10), getRangeValue(12, 0, 10, false), getRangeValue(7, 0, 10, false)]).toEqual([
    10,
    undefined,
    7,
  ]);
  const id = { high: 1, low: 5 };
  expect([equal(0, 0), equal(5, '5'), equal(id, { ...id }), equal(id, 2 ** 32 + 5), equal(id, 5)]).toEqual([
    false,
    true,
    true,
    true,
    false,
  ]);
  expect([gcd(12, 18), getAngle({ x: 0, y: 0 }, { x: 0, y: 3 })]).toEqual([6, 90]);
});

it('draws by seed and by weight', () => {
  expect(RandomUtil.fromSeed(1).nextInt()).toBe(1753243 + 12345);
  const draws = [0, 0.74, 0.75, 0.99].map((rand) => RandomUtil.randByWeight([0, 3, 1], () => rand));
  expect(draws).toEqual([1, 1, 2, 2]);
  expect(() => RandomUtil.randByWeight([0, 0], () => 0.5)).toThrow(
    'weight error! weightList:0,0 randWeight:0 rand:0.5',
  );
});

const text = (nodeValue: string): XmlNode => ({ nodeType: 3, nodeName: '#text', nodeValue, childNodes: [] });
const element = (nodeName: string, attributes: Record<string, string>, ...childNodes: XmlNode[]): XmlNode => ({
  nodeType: 1,
  nodeName,
  nodeValue: null,
  childNodes,
  attributes: Object.entries(attributes).map(([name, value]) => ({ name, value })),
});

it('turns XML into records', () => {
  const root = element('a', { id: '7' }, element('b', {}, text('x')), element('b', { k: '1' }), element('c', {}));
  expect(XmlUtil.xmlToJson(root)).toEqual({
    '@attributes': { id: '7' },
    b: ['x', { '@attributes': { k: '1' } }],
    c: {},
  });
  expect(XmlUtil.xmlToJson2(root).b[0]).toEqual({ '#text': 'x' });
  expect(XmlUtil.getAttributeValue(XmlUtil.xmlToJson(root), 'id')).toBe('7');
});
