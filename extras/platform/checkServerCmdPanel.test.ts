import { afterEach, expect, it, vi } from 'vitest';
import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { PlatformConfig } from '../../src/core/platform/platformConfig';
import { createTexture } from '../../src/engine/display/texture';
import { Touch } from '../../src/engine/display/touch';
import { consoleLibrary } from '../../test/messageConsole';
import { NetManager } from '../net/netManager';
import { WebSocketClient } from '../net/webSocketClient';
import { PanelManager } from '../ui/panels/panelManager';
import { SystemPanels } from '../ui/system/systemPanels';
import { arrive, clearScreen, startScreen } from '../ui/testScreen';
import { CheckServerCmdPanel, getListStr } from './checkServerCmdPanel';

afterEach(() => {
  PlatformConfig.isOpenGM = false;
  clearScreen();
  vi.restoreAllMocks();
});

it('writes values in hexadecimal digits', () => {
  const list = [
    ['Short', 256],
    ['Int', 65536],
    ['Int', 255],
    ['Byte', -1],
    ['Double', 10.7],
    ['UTF', '花'],
  ] as const;
  expect(getListStr(list)).toBe(' 0.s.0100 1.i.00010000 2.i.00FF 3.b.FF 4.d.000A 5.utf.花');
});

it('sends what was put together and steps through the answer', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  startScreen(consoleLibrary(createTexture({ width: 8, height: 8 })));
  const sent: Uint8Array[] = [];
  const line: any = { send: (bytes: Uint8Array) => sent.push(bytes), close() {} };
  WebSocketClient.open = () => line;
  NetManager.instance.connectToServer('ws://zone');
  line.onopen();
  const refused = vi.spyOn(SystemPanels, 'showFailPanel').mockReturnValue(null);

  CheckServerCmdPanel.open();
  await arrive();
  expect(PanelManager.instance.getTopPanel()).toBeFalsy();
  PlatformConfig.isOpenGM = true;
  CheckServerCmdPanel.open();
  await arrive();
  const content = PanelManager.instance.getTopPanel()!.getContent()!;
  const part = (name: string) => content.getChildByName(name);
  const tap = (...names: string[]) => names.map((name) => part(name).event(Touch.CLICK));
  for (const cmd of ['', 'abc']) {
    part('txt_inputCmd').text = cmd;
    tap('sp_send');
  }
  expect(refused.mock.calls).toEqual([['命令错误!'], ['命令需要以数字起头!abc']]);
  part('txt_inputCmd').text = '7_1';
  tap('sp_writeShort', 'sp_writeUTF', 'sp_writeInt', 'sp_backInput', 'sp_send');
  const bytes = new ByteArray(sent[0], false);
  bytes.position = 10;
  expect([bytes.readUTF(), bytes.readShort(), bytes.readUTF(), bytes.bytesAvailable]).toEqual(['7_1', 256, '256', 0]);

  const answer = new ByteArray(32, false);
  answer.writeShort(2);
  answer.writeInt(0);
  answer.writeUTF('7_1');
  answer.writeInt(70000);
  answer.position = 0;
  expect(part('sp_readInt').visible).toBe(false);
  line.onmessage({ data: answer.take(answer.length).slice().buffer });
  expect([part('sp_readInt').visible, part('sp_extReadInt').visible]).toEqual([true, false]);
  tap('sp_readInt', 'sp_readByte');
  expect(part('txt_cmdBackView').text).toBe(' 0.i.00011170');
  tap('sp_close');
  expect(PanelManager.instance.getTopPanel()).toBeFalsy();
});
