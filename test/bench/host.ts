import { createServer, request } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { gzipSync } from 'node:zlib';
import type { RunningServer } from '../../server/main';

/** What comes packed already. */
const PACKED = /^(image|audio|font)\//;

/** Stands before the local server as the host of a published game would: what can be packed goes out packed. */
export async function startHost({ port }: RunningServer) {
  const host = createServer((asked, response) => {
    const { url, method, headers } = asked;
    const ask = request({ port, path: url, method, headers }, (answer) => {
      const parts: Buffer[] = [];
      answer.on('data', (part) => parts.push(part));
      answer.on('end', () => {
        const body = Buffer.concat(parts);
        const packs = body.length > 0 && !PACKED.test(answer.headers['content-type'] ?? '');
        const sent = packs ? gzipSync(body) : body;
        const more = { ...(packs && { 'content-encoding': 'gzip' }), 'content-length': sent.length };
        response.writeHead(answer.statusCode!, { ...answer.headers, ...more });
        response.end(sent);
      });
    });
    ask.on('error', () => response.destroy());
    asked.pipe(ask);
  });
  host.on('upgrade', ({ url, headers }, socket, head) => {
    const line = connect(port, '127.0.0.1', () => {
      const told = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
      line.write(`GET ${url} HTTP/1.1\r\n${told.join('')}\r\n`);
      line.write(head);
      socket.pipe(line).pipe(socket);
    });
    for (const [one, other] of [
      [line, socket],
      [socket, line],
    ])
      one.on('error', () => other.destroy());
  });
  await new Promise<void>((resolve) => host.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(host.address() as AddressInfo).port}/`,
    close() {
      host.close();
      host.closeAllConnections();
    },
  };
}
