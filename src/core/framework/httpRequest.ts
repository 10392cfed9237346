/*
 * Makes a new engine request for each call, hooks up its listeners and only then sends it, with a
 * POST body turned into JSON text.
 */
import { HttpRequest as EngineRequest } from '../../engine/display/http';

type Reply = (reply: any) => void;

/** Sends one request and hands the JSON reply on; for the debug tools. */
export class HttpRequest {
  static sendGet(url: string, callback: Reply, owner?: unknown): void {
    void request(callback, owner).send(url, null, 'get', 'json');
  }

  static sendPost(url: string, body: unknown, callback: Reply, owner?: unknown): void {
    void request(callback, owner).send(url, JSON.stringify(body), 'post', 'json');
  }
}

function request(callback: Reply, owner: unknown): EngineRequest {
  const fail = (error: unknown) => console.log('fail', error);
  // A failure is only logged; the callback isn't called, so the caller must not wait for it.
  return new EngineRequest().on('complete', callback, owner).on('error', fail);
}
