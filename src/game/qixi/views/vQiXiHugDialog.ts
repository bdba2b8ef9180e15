/*
 * Plays the closing scene without input. Both figures run the hug animation, his completion
 * switches them to the idle one, and speak then shows the lines one after another until end closes
 * the dialog.
 */
import { tween } from '@/engine/tween';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vQiXiHugDialog.prefab';

/** Number of the animation, and figure on that night, for each woman. */
const women: Record<number, readonly [n: string, figure: string]> = {
  4: ['01', 'NPCqiaoqiyueVega'],
  18: ['02', 'NPCGuDaVuzVega'],
  11: ['03', 'NPCTingErVega'],
};
/**
 * The number says who speaks: 1 is the woman, on the right, and 2 the player, on the left.
 */
const lines = [
  [1, '谢谢你，我真的很开心。'],
  [2, '能和你在一起，是我此生最幸运的事。'],
  [1, '我多么希望七夕节能停留在这一刻。'],
  [2, '有你的每一天都是七夕。'],
] as const;
/**
 * Equals the scale of figureHer in the layout, so that the two figures match.
 */
const SIZE = 1.14;
const ASIDE = 70;
const ABOVE = 196;

interface Context {
  loverNpcId: number;
  fColose?(): void;
}

/** The hug that ends the festival, when the picture is whole. It plays by itself. */
export class vQiXiHugDialog extends dialog<typeof prefab, Context>() {
  constructor(context: DialogContext & Context) {
    super({ ...context, bImmediately: true });
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // An id outside the table falls back to the entry of 18.
    const [n, figure] = women[this.context.loverNpcId] ?? women[18]!;
    const him = addPlayer(this.nodeHim, SIZE);
    // Figures are drawn looking to the left, and the player stands on the left.
    him.scaleX = -him.scaleX;
    // The bubble starts at nothing, because speak grows it from its current scale.
    this.nodeNpcDialogue.scale = 0;
    this.figureHer.show(figure, `yongbao${n}`);
    this.figureHer.mix(`yongbao${n}`, `yongbao_idle${n}`, 0.2);
    this.hug(him, n, figure);
  }
  private hug(him: Spine, n: string, figure: string): void {
    him.trySetMix(`yongbao${n}`, `yongbao_idle${n}`, 0.2);
    him.play(`yongbao${n}`, false);
    him.skeleton.setCompleteListener(() => {
      // Removed before the idle animation starts, which would otherwise set it off again and
      // restart the lines.
      him.skeleton.setCompleteListener(null);
      him.play(`yongbao_idle${n}`);
      this.figureHer.show(figure, `yongbao_idle${n}`);
      this.speak(0);
    });
  }
  /**
   * Calls itself with the next index when the bubble has shrunk again. The steps of a line add up
   * to 2, so the four lines take 8, and index 4 finds no line and ends the scene.
   */
  private speak(i: number): void {
    const line = lines[i];
    if (!line) {
      this.end();
      return;
    }
    this.labelWord.string = line[1];
    this.nodeNpcDialogue.setPosition(line[0] === 1 ? ASIDE : -ASIDE, ABOVE);
    tween(this.nodeNpcDialogue)
      .to(0.15, { scale: 1 })
      .delay(1.5)
      .to(0.15, { scale: 0 })
      .delay(0.2)
      .call(() => this.speak(i + 1))
      .start();
  }
  private end(): void {
    this.closeDialog();
    this.context.fColose?.();
    // The main page checks this mark before it plays the finished picture, so the scene is not
    // started again on a later visit.
    game.mgrQiXi.doMarkShowedAnim();
  }
}
