/** Asks the player to choose, and tells the place of the answer. */
export type Ask = (question: string, answers: string[]) => Promise<number>;

/** A plain dialog of the page, as something outside the game would look. */
export const askOnPage: Ask = (question, answers) =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText =
      'width:min(80vw,320px);border:0;border-radius:24px;padding:24px;font:18px lang_cn,sans-serif;text-align:center;color:#5a4632';
    const text = document.createElement('p');
    text.style.cssText = 'margin:0 0 16px;white-space:pre-wrap;overflow-wrap:anywhere;user-select:text';
    text.textContent = question;
    dialog.append(text);
    answers.forEach((answer, index) => {
      const button = document.createElement('button');
      button.style.cssText = `margin:0 6px;padding:12px 24px;border:0;border-radius:24px;font:inherit;color:#fff;background:${index ? '#b9a88a' : '#6abf69'}`;
      button.textContent = answer;
      button.onclick = () => {
        dialog.remove();
        resolve(index);
      };
      dialog.append(button);
    });
    dialog.addEventListener('cancel', (event) => event.preventDefault());
    document.body.append(dialog);
    dialog.showModal();
  });
