import { EngineCustomSpriteSheet } from '../src/core/framework/assets/engineCustomSpriteSheet';
import type { Texture } from '../src/engine/display/texture';

const WIDTH = 690;
const [LEFT, TOP] = [30, 217];
const KINDS = ['Byte', 'Short', 'Int', 'Float', 'Double', 'UTF'];

type Piece = Record<string, unknown>;

/** Pieces in a row, each with its share of the width. */
const row = (y: number, pieces: Piece[]): Piece[] =>
  pieces.map((piece, i) => ({
    ...piece,
    y: TOP + y,
    x: LEFT + 10 + (i * (WIDTH - 20)) / pieces.length,
    width: WIDTH / pieces.length - 20,
  }));

const text = (name: string, words = '', more: Piece = {}): Piece => ({
  type: 'text',
  name,
  text: words,
  height: 48,
  fontSize: 24,
  color: '#6e5140',
  align: 'center',
  ...more,
});
const field = (name: string, words: string) => text(name, words, { textType: 'input', color: '#2f7d4a' });
const buttons = (start: string) => KINDS.map((kind) => text(start + kind, kind));

/** The files of the library from which the console for raw messages is built. */
export function consoleLibrary(paper: Texture): Record<string, unknown> {
  const children = [
    { type: 'image', texture: 'paper_scale9', x: LEFT, y: TOP, width: WIDTH, height: 900 },
    ...row(20, [text('', '命令'), field('txt_inputCmd', '7_1'), text('', '值'), field('txt_inputParam', '256')]),
    ...row(90, buttons('sp_write')),
    ...row(160, [text('sp_backInput', '退回'), text('sp_clearInput', '清空')]),
    ...row(220, [text('txt_inputParamView')]),
    ...row(300, [text('sp_send', '发送'), text('sp_sendChat', '聊天'), text('sp_sendBattle', '战斗')]),
    ...row(400, [text('txt_cmdBackView')]),
    ...row(460, buttons('sp_read')),
    ...row(530, [text('sp_resetInMessage', '从头读')]),
    ...row(620, [text('', '另一命令'), field('txt_readExtCmd', '7_2')]),
    ...row(680, [text('txt_extCmdBackView')]),
    ...row(740, buttons('sp_extRead')),
    ...row(810, [text('sp_extResetInMessage', '从头读'), text('sp_close', '关闭')]),
  ];
  const items = [{ symbol: 'cmdtest', type: 'sprite', children }];
  const { width: w, height: h } = paper;
  return {
    'res/atlas/default/cmdtest_desc.json': new TextEncoder().encode(JSON.stringify({ items })),
    'res/atlas/default/cmdtest.json': new EngineCustomSpriteSheet(
      { file: '', frames: { paper_scale9: { x: 0, y: 0, w, h } } },
      paper,
    ),
  };
}
