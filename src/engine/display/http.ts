import { fetchWhole } from './fetching';
import { guarded } from './guard';

export type HttpMethod = 'get' | 'post' | 'head';
export type ResponseType = 'text' | 'json' | 'arraybuffer';

export interface HttpAnswer {
  status: number;
  headers: Record<string, string>;
  body: Uint8Array;
}

/** Sends one request; rejects when there is no answer at all. */
export type HttpBackend = (
  url: string,
  options: { method: HttpMethod; headers: Record<string, string>; body?: string | Uint8Array },
) => Promise<HttpAnswer>;

let backend: HttpBackend = async (url, { method, headers, body }) => {
  const request = { method: method.toUpperCase(), headers, body: body as BodyInit | undefined };
  // An answer that the browser has kept tells nothing about now.
  const answer = await fetchWhole(url, { ...request, cache: 'no-store' });
  return { ...answer, headers: Object.fromEntries(answer.headers) };
};

export function setHttpBackend(next: HttpBackend): void {
  backend = next;
}

function read(body: Uint8Array, type: ResponseType): unknown {
  if (type === 'arraybuffer') return body.slice().buffer;
  const text = new TextDecoder().decode(body);
  return type === 'json' ? JSON.parse(text) : text;
}

/** One request after the other. Tells "complete" with the data, or "error" with a text. */
export class HttpRequest {
  data: any = null;
  status = 0;
  private headers: Record<string, string> = {};
  private listeners: { name: 'complete' | 'error'; fn: Function; owner: unknown }[] = [];

  on(name: 'complete' | 'error', fn: (result: any) => void, owner?: unknown): this {
    this.listeners.push({ name, fn, owner });
    return this;
  }

  offAll(): this {
    this.listeners = [];
    return this;
  }

  /** Parameters of a GET belong to the address; `data` is the body of a POST. */
  async send(
    url: string,
    data: string | Uint8Array | null = null,
    method: HttpMethod = 'get',
    responseType: ResponseType = 'text',
    headers: Record<string, string> = {},
  ): Promise<void> {
    try {
      const answer = await backend(url, { method, headers, body: method === 'post' ? (data ?? '') : undefined });
      this.status = answer.status;
      this.headers = Object.fromEntries(Object.entries(answer.headers).map(([key, v]) => [key.toLowerCase(), v]));
      if (answer.status < 200 || answer.status >= 300) throw new Error(`status ${answer.status}`);
      this.data = read(answer.body, responseType);
    } catch (error) {
      this.tell('error', `${url}: ${error}`);
      return;
    }
    this.tell('complete', this.data);
  }

  responseHeader(name: string): string | null {
    return this.headers[name.toLowerCase()] ?? null;
  }

  private tell(name: 'complete' | 'error', result: unknown): void {
    for (const listener of [...this.listeners]) {
      if (listener.name === name) guarded(`http ${name}`, listener.fn, listener.owner, [result]);
    }
  }
}
