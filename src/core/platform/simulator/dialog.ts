/** Asks the player to choose, and tells the place of the answer. */
export type Ask = (question: string, answers: string[]) => Promise<number>;

/** The sheet of a host around this game: it comes from below, in the game's own size and colours. */
const look = `
  .sheet {
    --px: min(100vw / 750, 100vh / 1334);
    box-sizing: border-box;
    width: calc(710 * var(--px));
    max-width: none;
    margin: auto auto calc(20 * var(--px));
    padding: calc(20 * var(--px)) calc(44 * var(--px)) calc(40 * var(--px));
    border: calc(6 * var(--px)) solid #fff;
    border-radius: calc(44 * var(--px));
    outline: none;
    color: #5a4632;
    background: linear-gradient(#fffaee, #fff3db);
    box-shadow: 0 calc(10 * var(--px)) 0 #ddbc86;
    font: calc(28 * var(--px)) / 1.57 lang_cn, sans-serif;
    text-align: center;
    animation: sheet-rise 0.2s ease-out;
  }
  .sheet::before {
    content: '';
    display: block;
    width: calc(88 * var(--px));
    height: calc(8 * var(--px));
    margin: 0 auto;
    border-radius: calc(4 * var(--px));
    background: #ecd9b4;
  }
  .sheet::backdrop {
    background: #0008;
  }
  .sheet p {
    margin: calc(36 * var(--px)) 0 calc(40 * var(--px));
    white-space: pre-wrap;
    overflow-wrap: anywhere;
    user-select: text;
    -webkit-user-select: text;
  }
  .sheet div {
    display: flex;
    flex-flow: row-reverse wrap;
    gap: calc(24 * var(--px));
  }
  .sheet button {
    flex: 1 1 40%;
    height: calc(88 * var(--px));
    border: 0;
    border-radius: calc(44 * var(--px));
    color: #5a4632;
    background: linear-gradient(#fffefa, #fdeecb);
    box-shadow: 0 calc(8 * var(--px)) 0 #e0c08a;
    font: bold calc(32 * var(--px)) lang_cn, sans-serif;
    outline: none;
  }
  .sheet button:first-child {
    color: #fff;
    background: linear-gradient(#9bd88a, #6abf69);
    box-shadow: 0 calc(8 * var(--px)) 0 #449a58;
    text-shadow: 0 calc(3 * var(--px)) calc(4 * var(--px)) #2f7a45;
  }
  .sheet button:active {
    translate: 0 calc(5 * var(--px));
  }
  @keyframes sheet-rise {
    from {
      translate: 0 100%;
    }
  }
`;

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, text = ''): HTMLElementTagNameMap[Name] {
  return Object.assign(document.createElement(name), { textContent: text });
}

/** The first answer is the deed, the other the way back. */
export const askOnPage: Ask = (question, answers) =>
  new Promise((resolve) => {
    const sheet = element('dialog');
    sheet.className = 'sheet';
    const buttons = element('div');
    answers.forEach((answer, index) => {
      const button = element('button', answer);
      button.onclick = () => {
        sheet.remove();
        resolve(index);
      };
      buttons.append(button);
    });
    sheet.append(element('style', look), element('p', question), buttons);
    sheet.addEventListener('cancel', (event) => event.preventDefault());
    document.body.append(sheet);
    sheet.showModal();
  });
