/** Asks the player to choose, and tells the place of the answer. */
export type Ask = (question: string, answers: string[]) => Promise<number>;

/** A plain dialog of the page, as something outside the game would look. */
export const askOnPage: Ask = (question, answers) =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText =
      'width:min(80vw,320px);border:0;border-radius:12px;padding:20px;font:16px lang_cn,sans-serif;text-align:center';
    const text = document.createElement('p');
    text.style.cssText = 'margin:0 0 16px;white-space:pre-wrap;overflow-wrap:anywhere;user-select:text';
    text.textContent = question;
    dialog.append(text);
    answers.forEach((answer, index) => {
      const button = document.createElement('button');
      button.style.cssText = 'margin:0 6px;padding:10px 18px;font:inherit';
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
