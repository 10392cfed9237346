import type { PetalForm } from './petal';

/** A ring of petals: count, lift, curl, length, width, base, tip, cup; more by name. */
export type Ring = [number, number, number, number, number, number, number, number, RingMore?];
export interface RingMore extends Partial<PetalForm> {
  /** In the flower's second colours. */
  second?: number;
  dark?: number;
  phase?: number;
  /** Where each petal points. */
  at?: number[];
}
/** Colours from base to tip. */
export type Tones = string[];

export interface Flower {
  family?: string;
  name: string;
  c: Tones;
  second?: Tones;
  /** What a spike fades to. */
  top?: Tones;
  rings: Ring[];
  tilt: number;
  leaf: string;
  heart?: any[];
  cluster?: any[] | null;
  stalks?: number;
  loose?: number;
  many?: number;
  slim?: number;
  sharp?: number;
  open?: number;
  notch?: number;
  frill?: number;
  spread?: number;
  veins?: number;
  vein?: string;
  spots?: string;
  gloss?: number;
}

/**
 * The families. What is true of all petals, then the rings from outside in, each with eight numbers:
 * petals, lift, curl, length, width, base, tip, cup; more by name (`second` = second colours, `at` = where each petal points).
 */
const FAMILIES = `
rose | tilt 34 leaf oval loose 1 | 5 8 5 50 58 .5 .42 .1 / 5 34 20 46 54 .5 .36 .3 / 4 70 15 34 46 .3 .25 .5 r0 17 dark .1 / 3 80 15 33 36 .3 .25 .5 r0 11 dark .25 / 3 88 8 32 22 .3 .25 .5 r0 5 dark .3
tulip | tilt 76 leaf blade | 3 26 98 62 44 .5 .5 .6 phase .5 / 3 18 108 66 50 .5 .5 .6 phase 0
lily | tilt 30 leaf blade veins 1 heart threads,6,30,50,CFE6A0,B5562F | 3 40 -60 62 28 .7 .7 .2 / 3 42 -60 60 36 .7 .7 .2
daisy | tilt 25 leaf fern spread .55 heart dome,15,FFC857,E89A2E | 12 6 -8 50 17 .4 .28 0 / 12 14 -10 44 16 .4 .28 0
cosmos | tilt 28 leaf fern notch .12 veins 3 heart dome,11,FFC857,E89A2E | 8 10 -8 50 36 .7 .28 .1
sunflower | tilt 22 leaf heart heart dome,21,8A5233,5F3823 | 14 6 0 52 20 .5 .65 0 / 14 14 0 46 19 .5 .65 0
pompon | tilt 26 leaf heart loose 1 | 16 4 0 52 18 .5 .5 0 / 15 18 8 47 17 .5 .5 0 / 13 34 10 41 16 .5 .5 0 / 11 50 12 36 15 .5 .5 0 / 8 68 10 32 14 .5 .5 0 / 4 82 8 30 12 .5 .5 0
orchid | tilt 12 leaf blade heart dome,5,FFF3C4,FFC857 | 3 5 -5 48 32 .6 .55 .1 at 270,35,145 / 2 10 -5 50 56 .55 .35 .1 at 350,190 / 3 30 30 25 21 .5 .4 .2 at 90,20,160 second 1
cymbidium | tilt 12 leaf blade heart dome,5,FFF3C4,FFC857 | 3 5 -5 50 23 .6 .6 .1 at 270,40,140 / 2 10 -5 50 29 .55 .5 .1 at 345,195 / 3 30 30 32 25 .5 .4 .2 at 90,20,160 second 1 frill .06
lavender | tilt 40 leaf needle stalks 3 cluster spike,8,11,74,8,1.2,.45,5 | 3 30 90 56 50 .5 .45 .5 / 3 20 100 60 54 .5 .45 .5 phase 0
lupin | tilt 40 leaf fern cluster spike,9,15,84,17,.5,.75,7 | 3 30 60 50 60 .5 .4 .5
hyacinth | tilt 40 leaf blade cluster spike,7,18,66,18,.4,.45,6 heart dome,9,FFF3C4,FFF3C4 | 6 12 -10 50 36 .6 .5 .2
hydrangea | tilt 30 leaf oval cluster ball,26,18,38 heart dome,9,FFF3C4,FFF3C4 | 4 8 -5 50 54 .7 .35 .1
panicle | tilt 30 leaf oval cluster spike,6,20,58,30,.5,.75,7 heart dome,9,FFF3C4,FFF3C4 | 4 8 -5 50 54 .7 .35 .1
peony | tilt 40 leaf oval loose 2 frill .08 | 7 0 15 48 46 .5 .3 .3 / 7 22 45 50 40 .5 .3 .4 / 7 42 45 48 36 .5 .3 .4 second 1 dark .1 / 6 58 40 46 32 .5 .3 .4 second 1 dark .2 / 6 72 30 44 26 .5 .3 .4 second 1 dark .35
camellia | tilt 30 leaf oval loose 1.5 frill .05 heart threads,26,18,45,FFC23C,FFB02E,3 | 6 8 15 52 50 .5 .34 .2 / 6 30 25 44 44 .5 .34 .4
iris | tilt 62 leaf blade veins 3 frill .05 | 3 35 -110 60 46 .8 .34 .2 at 90,160,20 / 3 52 70 56 42 .7 .35 .4 phase .5 second 1
poppy | tilt 28 leaf fern frill .04 spread .38 heart pod,7,9BBF7A,4A3148 | 4 14 12 50 62 .7 .36 .2 phase .5 / 4 16 10 27 25 .6 .36 .1 phase .5 second 1
skypoppy | tilt 40 leaf fern frill .04 spread .38 heart threads,20,16,40,FFD36B,FFB93C,2.8 | 5 18 12 50 54 .7 .36 .2 phase .5
lotus | tilt 62 leaf pad heart threads,14,20,60,FFD36B,FFB93C | 8 8 30 54 28 .55 .6 .3 / 8 34 30 54 30 .55 .6 .4 / 7 58 20 52 30 .55 .6 .5 / 5 76 10 48 26 .55 .6 .5`;

/** The varieties: family, name, colours (base, middle, tip), and what differs from the family. */
const VARIETIES = `
rose      | 绯霞 | C2274C,EB4A6A,FF8FA3 |
rose      | 蜜桃 | F0804E,FFB58A,FFE7CF | frill .04
rose      | 紫雾 | 7E5BD0,B79CED,E6DAFB | sharp .2
tulip     | 粉颊 | E9507E,FF7FA5,FFBDCD |
tulip     | 焰心 | E8542F,FFB040,FFE07A | frill .08 sharp .1
tulip     | 夜曲 | 4A2F78,7A51B0,B08ADB | sharp .35 slim .85
lily      | 白鸽 | CFE59A,FFFDF4,FFFFFF |
lily      | 星语 | E23F78,FF8CB0,FFF0F3 | spots B5234F frill .04
lily      | 虎纹 | F0722A,FF9A3D,FFBE62 | spots 7A2E1C slim .8 open -25 veins 0
daisy     | 初雪 | C9B9E6,FFFDF6,FFFFFF |
daisy     | 珊瑚 | D94343,FF7A5C,FFB08F | many 1.4 slim .8
cosmos    | 秋樱 | C4448F,F58BC0,FFC9E2 |
sunflower | 晴天 | F08A24,FFB93C,FFDB5E |
sunflower | 红绒 | 6E1C2C,A8302F,F07A3C | spread .75
pompon    | 泰迪 | F09A24,FFC23C,FFE27A |
orchid    | 白蝶 | F2A9CF,FFF6FA,FFFFFF | second FFC857,F2559A,FF7FB5
orchid    | 紫翎 | 8E2A8C,D45BB8,F5A6DC | second FFE59A,8E2A8C,B23FA5 veins 5
cymbidium | 青柠 | 8FB548,CFE07A,F3F5B5 | second FFF3C4,D94A6E,F27A96
lavender  | 紫烟 | 6A4FC0,9A7BE6,C9B4F7 |
lupin     | 虹塔 | E9507E,FF8FB0,FFD0DC | top F0C060,FFE59A,FFF6D0
hyacinth  | 蓝铃 | 3F74D8,6FA4F2,B5D6FC |
hydrangea | 天青 | 5B8FE6,8DB9F7,C9E2FF |
hydrangea | 粉云 | F58DB2,FF9DBD,FFF3F6 | notch .1
panicle   | 青瓷 | 8CC27A,C6E6A8,F4FAD9 | top F2A0B4,FFD3DC,FFF3F0
peony     | 粉黛 | E85A8C,FF8FB0,FFC4D4 |
camellia  | 雪盏 | F5D9E4,FFF8F2,FFFFFF |
peony     | 晚霞 | B8286E,E4609C,F9A8CB | second F0B040,FFDD8A,FFF3CF
iris      | 紫蝶 | FFD76A,8E6BD8,B79CED | second 8E6BD8,C4ADF2,E6DAFB
iris      | 金缕 | FFB347,B03A4A,D9606A | second F0A030,FFC857,FFE59A
iris      | 冰川 | FFD76A,6FB4EE,C4E4FB | second 8DC6F2,D6EDFC,FFFFFF
poppy     | 朱颜 | C22F40,F0524A,FF7C66 | second 4A1D3C,5E2444,7A2F50
skypoppy  | 碧落 | 3B6FD0,6FAAF2,B8DCFB |
poppy     | 杏子 | F0A030,FFC95A,FFE9A0 | second F07A30,F58E3C,FFA552
lotus     | 红荷 | FFF8EE,FFD3DE,FF6F98 |
lotus     | 素月 | DDE8B8,FFFDF4,FFFFFF |
lotus     | 星河 | FFE9A0,8FA8F5,6A7FE6 | slim .75 many 1.2 sharp .15
camellia  | 胭脂 | B8283E,E84A5C,FF8A8E |
pompon    | 奶糖 | F2A0B4,FFD6DC,FFF6EE |
cosmos    | 可可 | 4A1A28,7E2C40,B05266 |
pompon    | 翠微 | 8CC24A,CFE59A,F6FAD8 | many 1.2 slim .8
lily      | 朝晖 | E89A1E,FFCB45,FFF0A8 |
lupin     | 流萤 | F0A82E,FFD45E,FFF0A8 | top FFE9B8,FFF6DC,FFFFFF
peony     | 云锦 | F3D3E0,FFF6F4,FFFFFF | second D9486E,F58BA8,FFD3DC
tulip     | 羽衣 | F58BB2,FFC4D8,FFF6F4 | frill .16 sharp .1
lotus     | 霓裳 | FFE9C0,D79BE8,A45CD0 | many 1.2 sharp .1`;

type Value = number | string | Value[];
const value = (x: string): Value =>
  x.includes(',') ? x.split(',').map(value) : /^[0-9A-F]{6}$/.test(x) ? `#${x}` : Number.isNaN(+x) ? x : +x;
const words = (text: string) => text.trim().split(/\s+/).filter(Boolean).map(value);
const named = (list: Value[]): Record<string, any> =>
  Object.fromEntries(list.flatMap((x, i) => (i % 2 ? [] : [[x, list[i + 1]]])));
const rows = (table: string) =>
  table
    .trim()
    .split('\n')
    .map((row) => row.split('|').map((x) => x.trim()));
const families: Record<string, any> = Object.fromEntries(
  rows(FAMILIES).map(([name, all, rings]) => [
    name,
    {
      ...named(words(all)),
      rings: rings.split('/').map((ring: string) => [...words(ring).slice(0, 8), named(words(ring).slice(8))]),
    },
  ]),
);
export const FLOWERS: Flower[] = rows(VARIETIES).map(([family, name, colours, own]) => ({
  family,
  name,
  ...families[family],
  c: value(colours),
  ...named(words(own)),
}));
/** By its name. */
export const flower = (name: string) => FLOWERS.find((one) => one.name === name)!;
