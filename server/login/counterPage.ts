import type { Bill } from './payments';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const safe = (text: string) => text.replace(/[&<>"]/g, (letter) => escapes[letter]);

const row = ({ orderNo, name, price, ticket }: Bill) => `
  <li>
    <span>${safe(name)}<small>${safe(orderNo)}</small></span>
    <b>¥${price}</b>
    <button value="${safe(new URLSearchParams({ orderNo, ticket }).toString())}">支付</button>
  </li>`;

/** Where orders are paid outside of the game: by a link that was copied there, or long after the shop was closed. */
export const counterPage = (bills: readonly Bill[]): string => `<!doctype html>
<html lang="zh">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>花园收银台</title>
<style>
  @font-face { font-family: garden; src: url(resource/font/lang_cn.ttf); }
  body { max-width: 560px; margin: 40px auto; padding: 0 20px; color: #5a4632; background: #fff3db; font: 17px/1.6 garden, sans-serif; }
  h1 { margin: 0; font-size: 24px; text-align: center; }
  p { margin: 4px 0 24px; color: #97805f; text-align: center; }
  ul { margin: 0; padding: 0; list-style: none; }
  li { display: flex; align-items: center; gap: 16px; margin: 12px 0; padding: 14px 20px; border-radius: 22px; background: #fffaee; box-shadow: 0 4px 0 #ddbc86; }
  span { flex: 1; }
  small { display: block; color: #b39c78; font-size: 12px; }
  button { width: 96px; height: 42px; border: 0; border-radius: 21px; color: #fff; background: linear-gradient(#9bd88a, #6abf69); box-shadow: 0 4px 0 #449a58; font: bold 17px garden, sans-serif; }
  button:disabled { color: #97805f; background: #f2e4c6; box-shadow: none; }
</style>
<h1>花园收银台</h1>
<p>${bills.length > 0 ? '这里只是模拟支付，不会花真的钱。' : '没有等着支付的订单。'}</p>
<ul>${bills.map(row).join('')}</ul>
<script>
  document.addEventListener('click', async ({ target }) => {
    if (!target.value) return;
    target.disabled = true;
    const answer = await fetch('api/payment/paid?' + target.value).then((reply) => reply.json()).catch(() => ({ code: 1 }));
    target.textContent = answer.code === 0 ? '已支付' : '再试一次';
    target.disabled = answer.code === 0;
  });
</script>
</html>`;
