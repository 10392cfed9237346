import { MessageID } from './messages';

/** Requests on their way. The server answers them in their order, so that a refusal, which names none, is known by it. */
export class Unanswered {
  private ids: number[] = [];

  get isEmpty(): boolean {
    return this.ids.length === 0;
  }

  add(requestId: number): void {
    this.ids.push(requestId);
  }

  /** Which request a message of the server answers or refuses. Those before it get no answer any more. */
  take(messageId: number): number | undefined {
    const place = messageId === MessageID.S_MSG_EXCEPTION ? 0 : this.ids.indexOf(messageId - 1);
    return place < 0 ? undefined : this.ids.splice(0, place + 1).at(-1);
  }

  clear(): void {
    this.ids = [];
  }
}
