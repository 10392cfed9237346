import { PlatformConfig } from '../../src/core/platform/platformConfig';
import type { Sprite } from '../../src/engine/display/sprite';
import type { TextField } from '../../src/engine/display/text';
import { Touch } from '../../src/engine/display/touch';
import { InMessage } from '../net/inMessage';
import { NetManager, NetManagerEvent } from '../net/netManager';
import { channels, OutMessage } from '../net/outMessage';
import { AsyncLoadPanel } from '../ui/panels/asyncLoadPanel';
import { SystemPanels } from '../ui/system/systemPanels';

/** What can be written and read, by the ending of its methods and buttons; its letter stands in the lists. */
const letters = { Byte: 'b', Short: 's', Int: 'i', Float: 'f', Double: 'd', UTF: 'utf' } as const;
type Kind = keyof typeof letters;
const kinds = Object.keys(letters) as Kind[];

type Entry = readonly [kind: Kind, value: number | string];

/** The values in hexadecimal digits, each with its place in the list. */
export function getListStr(list: readonly Entry[]): string {
  return list.map(([kind, value], i) => ` ${i}.${letters[kind]}.${digits(kind, value)}`).join('');
}

function digits(kind: Kind, value: number | string): string {
  if (typeof value === 'string') return value;
  const whole = Math.trunc(value);
  const size = kind === 'Byte' ? 1 : kind === 'Int' && whole >>> 16 ? 4 : 2;
  const bits = (whole >>> 0) % 2 ** (8 * size);
  return bits
    .toString(16)
    .toUpperCase()
    .padStart(2 * size, '0');
}

function parse(kind: Kind, text: string): number | string {
  if (kind === 'UTF') return text;
  return kind === 'Float' || kind === 'Double' ? Number.parseFloat(text) : Number.parseInt(text, 10);
}

/** Steps through the last answer to one command, value by value. */
class Reader {
  private readonly message = new InMessage();
  private readonly values: Entry[] = [];

  constructor(
    private readonly command: TextField,
    private readonly buttons: Sprite[],
    private readonly refresh: (values: Entry[]) => void,
  ) {
    for (const [i, kind] of kinds.entries()) buttons[i].on(Touch.CLICK, () => this.read(kind));
    this.hide();
  }

  hide(): void {
    for (const button of this.buttons) button.visible = false;
  }

  /** Whether the message answers its command. */
  take({ cmd, content }: InMessage): boolean {
    if (cmd !== this.command.text) return false;
    this.message.reset(content);
    for (const button of this.buttons) button.visible = true;
    this.rewind();
    return true;
  }

  rewind(): void {
    this.message.position = 0;
    this.values.length = 0;
    this.refresh(this.values);
  }

  private read(kind: Kind): void {
    this.values.push([kind, this.message[`read${kind}`]() ?? '']);
    this.refresh(this.values);
  }
}

/** Sends messages that a developer puts together, and shows what comes back. */
export class CheckServerCmdPanel extends AsyncLoadPanel {
  private static current: CheckServerCmdPanel | null = null;

  private readonly list: Entry[] = [];
  private readers: Reader[] = [];

  constructor(private readonly net = NetManager.instance) {
    super('res/atlas/default/cmdtest', 'cmdtest');
  }

  /** One at a time, and only where the tools of the game's makers are on. */
  static open(): void {
    if (!PlatformConfig.isOpenGM || CheckServerCmdPanel.current) return;
    const panel = new CheckServerCmdPanel();
    CheckServerCmdPanel.current = panel;
    panel.showWithCallback(null, () => (CheckServerCmdPanel.current = null));
  }

  protected override onInited(): void {
    const part = <T extends Sprite>(name: string): T => this._content!.getChildByName(name);
    const tap = (name: string, fn: () => void) => part(name).on(Touch.CLICK, fn);
    for (const child of this._content!.children) child.touchEnabled = true;
    const show = (view: string, title: string) => (list: readonly Entry[]) => {
      const text = getListStr(list);
      part<TextField>(view).text = text;
      if (text) console.log(title + text);
    };
    const showList = show('txt_inputParamView', 'send:');
    const change = (fn: () => void) => () => {
      fn();
      showList(this.list);
    };
    for (const kind of kinds) {
      const add = () => this.list.push([kind, parse(kind, part<TextField>('txt_inputParam').text)]);
      tap(`sp_write${kind}`, change(add));
    }
    tap(
      'sp_backInput',
      change(() => this.list.pop()),
    );
    tap(
      'sp_clearInput',
      change(() => (this.list.length = 0)),
    );
    const command = part<TextField>('txt_inputCmd');
    for (const [channel, name] of ['sp_send', 'sp_sendChat', 'sp_sendBattle'].entries()) {
      tap(name, () => this.doSend(channel, command.text));
    }
    tap('sp_close', () => this.closeMe());
    const buttons = (start: string) => kinds.map((kind) => part(start + kind));
    const own = new Reader(command, buttons('sp_read'), show('txt_cmdBackView', 'recv :'));
    const other = new Reader(part('txt_readExtCmd'), buttons('sp_extRead'), show('txt_extCmdBackView', 'recv ext:'));
    tap('sp_resetInMessage', () => own.rewind());
    tap('sp_extResetInMessage', () => other.rewind());
    this.readers = [own, other];
    this.net.on(NetManagerEvent.LOGIC_MESSAGE, this.onLogicMessage, this);
  }

  protected override onDispose(): void {
    this.net.off(NetManagerEvent.LOGIC_MESSAGE, this.onLogicMessage, this);
  }

  private doSend(channel: number, command: string): void {
    if (!/^\d/.test(command)) {
      SystemPanels.showFailPanel(`${command ? '命令需要以数字起头!' : '命令错误!'}${command}`);
      return;
    }
    const message = OutMessage.fromPool()[channels[channel]](command);
    for (const [kind, value] of this.list) message[`write${kind}`](value as never);
    this.net.send(message);
    for (const reader of this.readers) reader.hide();
  }

  private onLogicMessage(_event: unknown, message: InMessage): void {
    this.readers.find((reader) => reader.take(message));
  }
}
