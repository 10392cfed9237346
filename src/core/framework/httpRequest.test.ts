/*
 * Runs the POST and GET helpers against a fake backend and checks what is sent, what reaches the
 * callback and what is logged.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { setHttpBackend } from '../../engine/display/http';
import { HttpRequest } from './httpRequest';

afterEach(() => vi.restoreAllMocks());

test('JSON goes there and back, and any other reply is a failure', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const sent: unknown[] = [];
  const replies = ['{}', '<html>'];
  setHttpBackend(async (url, { method, body }) => {
    sent.push([url, method, body]);
    // Replies are used up in the order of the requests: the POST gets valid JSON, the GET gets
    // text that doesn't parse.
    return { status: 200, headers: {}, body: new TextEncoder().encode(replies.shift()) };
  });
  const heard: unknown[] = [];
  HttpRequest.sendPost('/add', { userId: 1, num: 2 }, (reply) => heard.push(reply));
  HttpRequest.sendGet('/get', (reply) => heard.push(reply));
  // Both sends return before their replies are in, so the checks wait one turn of the event loop.
  await new Promise((next) => setImmediate(next));
  expect(sent).toEqual([
    ['/add', 'post', '{"userId":1,"num":2}'],
    ['/get', 'get', undefined],
  ]);
  expect(heard).toEqual([{}]);
  expect(log).toHaveBeenCalledWith('fail', expect.stringContaining('/get'));
});
