/** What is kept of a game's rounds. Each of them ends once, and its result is kept until the server has taken it. */
export class RoundData<Result extends object> {
  /** Of the round that is played; empty without one. */
  gameKey = '';
  ending: (Result & { readonly gameKey: string }) | null = null;

  /** Answers what the server is told; nothing without a round. */
  end(result: Result): typeof this.ending {
    if (!this.gameKey) return null;
    this.ending = { ...result, gameKey: this.gameKey };
    this.gameKey = '';
    return this.ending;
  }
}

/** Goes with the requests that tell a result: what the server has refused isn't told again. */
export const forgetRefused = (data: () => RoundData<any>) => ({
  refused() {
    data().ending = null;
  },
});
