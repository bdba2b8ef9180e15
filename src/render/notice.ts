import { NoGraphics } from './screen';

/** Covers the page with the reason why there is no game to see. Only the first reason is shown. */
export function showNotice(parent: HTMLElement, error: unknown, reason = '游戏没能打开，请检查网络'): void {
  if (parent.querySelector('.notice:not(.turn)')) return;
  console.error(error);
  const notice = document.createElement('div');
  notice.className = 'notice';
  notice.append(
    error instanceof NoGraphics ? '这个浏览器画不出游戏画面，请更新它，或换一个浏览器打开' : reason,
    Object.assign(document.createElement('button'), { textContent: '再试一次', onclick: () => location.reload() }),
  );
  parent.append(notice);
}
