import type { ServerResponse } from 'node:http';
import type { Call } from '../http';

/** Browsers keep no cookie longer: 400 days. */
const LONGEST = 400 * 24 * 60 * 60;

/**
 * The id that a platform knows this browser by. The page keeps it as well, but some browsers empty the storage of a page
 * that wasn't visited for a week, and the garden would be lost with it. No script can read it.
 */
export class DeviceCookie {
  private readonly name: string;

  /** Servers on other ports get the same cookies, and have gardens of their own. */
  constructor(
    private readonly call: Call,
    platform: string,
  ) {
    this.name = `${platform}garden${/:(\d+)$/.exec(call.headers.host ?? '')?.[1] ?? ''}`;
  }

  get id(): string {
    const start = `${this.name}=`;
    const found = this.call.headers.cookie?.split('; ').find((one) => one.startsWith(start));
    return found?.slice(start.length) ?? '';
  }

  keep(id: string, response: ServerResponse): void {
    response.setHeader('Set-Cookie', `${this.name}=${id}; Max-Age=${LONGEST}; Path=/; HttpOnly; SameSite=Strict`);
  }
}
