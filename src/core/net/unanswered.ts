import { serverTime } from '../framework/time/serverTime';
import { MessageID } from './messages';

interface Question {
  readonly id: number;
  readonly message: object;
  /** When it left (server ms). */
  readonly time: number;
}

/** Requests on their way. The server answers them in their order, so that a refusal, which names none, is known by it. */
export class Unanswered {
  private questions: Question[] = [];
  /** The server will say again what it had answered of these; the others have never arrived. */
  private lost: Question[] = [];
  private answered: Question | undefined;

  /** When the request left whose answer is heard now (server ms): after a broken line, that may have been yesterday. */
  get askedAt(): number {
    return this.answered?.time ?? serverTime();
  }

  get isEmpty(): boolean {
    return this.questions.length === 0;
  }

  /** Something that left before a time (server ms) is still to be answered. */
  isOwedSince(time: number): boolean {
    return [...this.lost, ...this.questions].some((question) => question.time < time);
  }

  add(id: number, message: object): void {
    this.questions.push({ id, message, time: serverTime() });
  }

  /**
   * Which request a message of the server answers or refuses. Those before it get no answer any more: if one comes all the
   * same, it tells by its own number what it answers.
   */
  take(messageId: number): number {
    const isAnswered = ({ id }: Question) => id === messageId - 1;
    const late = this.lost.findIndex(isAnswered);
    const [repeated] = late >= 0 ? this.lost.splice(late, 1) : [];
    const place = messageId === MessageID.S_MSG_EXCEPTION ? 0 : this.questions.findIndex(isAnswered);
    const question = this.questions.splice(0, place + 1).at(-1);
    this.answered = repeated ?? question;
    return question?.id ?? messageId - 1;
  }

  /** The line has broken. */
  lose(): void {
    this.lost.push(...this.questions.splice(0));
  }

  takeLost(): Question[] {
    return this.lost.splice(0);
  }
}
