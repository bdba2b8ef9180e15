import { Thoughts } from '../scenes/thoughts';

/** The player's thoughts in 雨烟's room, before they leave to find her. */
export class vLoveGuyuyanBack1Dialog extends Thoughts {
  protected readonly her = 'nodeGuyuyan';
  protected readonly words = [
    '......',
    '雨烟，我真的能找到你吗？',
    '我知道这听起来很疯狂，但我不愿意接受你已经不在的事实。',
    '自从得知洪水夺走了你，我的世界就变得一片黑暗。',
    '每一次闭上眼睛，都能看到你的笑容，听到你的笑声。',
    '每次醒来，却发现这一切都只是梦',
    '这次去你的家乡，也许能找到一些线索，也许能找到一些安慰。',
    '雨烟，如果你真的在那里，哪怕只是一瞬间，请让我感觉到你的存在。',
    '雨烟，等着我。',
  ];

  protected afterwards(): void {
    this.leadOn(17, 'vLoveGuyuyanBack2Dialog');
  }
}
