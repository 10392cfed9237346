import { WebSocket } from 'ws';
import { signatureOf } from '../src/core/platform/service/signature';

/** Logs in to a running server over the network, as the page does, and opens the game connection. */
export async function connect(server: string, platformId: string): Promise<WebSocket> {
  const settings = await (await fetch(`${server}configSetting.js`)).text();
  const signKey = /"signKey":"(\w+)"/.exec(settings)![1];
  const signed = (values: Record<string, string>) =>
    new URLSearchParams({ ...values, sign: signatureOf(Object.values(values), signKey) });
  const login = signed({ platformId, reqTime: '1', platform: 'local', version: '1', params: '{}' });
  const { data } = (await (await fetch(`${server}api/game/login?${login}`)).json()) as { data: Record<string, string> };
  const socket = new WebSocket(`${data.wsUrl}?${signed({ token: data.token, reqTime: '1', version: '1', bt: '32' })}`);
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
  return socket;
}
