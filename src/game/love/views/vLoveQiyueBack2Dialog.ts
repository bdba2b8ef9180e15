import { Thoughts } from '../scenes/thoughts';

/** The player's thoughts on the flight to 七月, in the same seats as on her flight away. */
export class vLoveQiyueBack2Dialog extends Thoughts {
  override bFullScreen = false;
  protected readonly her = 'nodeQiyue';
  protected readonly words = [
    '七月，我来了。自从你离开后，每一天都像是漫长的等待。',
    '我知道你有你的难处，我理解你肩上的责任',
    '但我不在乎前方会有什么样的困难，我只知道，我必须找到你。',
    '我知道，前方的路不会容易。但我也会努力，为了你，也为了我自己。',
    '七月，没有你，任何事情都失去了意义。',
    '我相信我们的爱情足够强大，能够克服一切。我不会放弃，直到我们再次相见。',
  ];

  protected afterwards(): void {
    this.leadOn(32, 'vLoveQiyueBack3Dialog');
  }
}
