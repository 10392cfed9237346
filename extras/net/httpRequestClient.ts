import { type HttpMethod, HttpRequest } from '../../src/engine/display/http';

/** Gets whether there was an answer, what it says, and its status. */
export type JsonAnswer = (isAnswered: boolean, reply: any, status: number) => void;

/** Sends and receives JSON. */
export class HttpRequestClient {
  private headers: Record<string, string> = { 'Content-type': 'application/json;charset=utf-8' };
  private method: HttpMethod = 'post';

  /** Names and values by turns. */
  resetHttpHeader(...facts: string[]): void {
    if (facts.length === 0 || facts.length % 2 !== 0) throw new Error(`param count error!${facts.length}`);
    const names = facts.filter((_, i) => i % 2 === 0);
    this.headers = Object.fromEntries(names.map((name, i) => [name, facts[2 * i + 1]]));
  }

  changeHttpMethod(method: string): void {
    this.method = method.toLowerCase() as HttpMethod;
  }

  sendHttpRequest(url: string, data: unknown, callback?: JsonAnswer | null, owner?: unknown): void {
    const request = new HttpRequest();
    request.on('complete', (text: string) => callback?.call(owner, true, parse(text), request.status));
    request.on('error', () => callback?.call(owner, false, null, request.status));
    void request.send(url, data ? JSON.stringify(data) : '', this.method, 'text', this.headers);
  }
}

/** Nothing for an answer without words, or one that is no JSON. */
function parse(text: string): any {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch (error) {
    console.error(error);
    return null;
  }
}
