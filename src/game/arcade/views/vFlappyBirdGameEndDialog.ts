import { AD_EVENT_DB_ID } from '@/cfgIds';
import { runEndView } from '@/kit/RunEnd';
import { game } from '@/zvframework/game';
import type prefab from './vFlappyBirdGameEndDialog.prefab';

/** Lines of 宋姐, who runs the hotel, with the least score for each. */
const SAYS = [
  [0, '还没飞就落地了？……那你睡觉去吧。', 'smile'],
  [5, '我刚晾的床单！……人没事就好。', 'wow'],
  [15, '又是你。床单我换成厚的了。', 'smile'],
  [30, '从哪儿飞来的？那边的被子干了没有？', 'happy'],
  [50, '楼上的客人说看见一只大鸟。我说是熟人。', 'happy'],
] as const;

/** The result of a run: the player has landed in the sheets of 宋姐. */
export class vFlappyBirdGameEndDialog extends runEndView<typeof prefab>() {
  protected readonly video = AD_EVENT_DB_ID.kvideo_flappybird_revive;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const [, says, face] = SAYS.findLast(([from]) => this.context.curScore >= from)!;
    this.keeper.say(says, face);
  }
  protected getHighestScore(): number {
    return game.mgrFlappyBird.getHighestScore();
  }
  protected explain(): string {
    return game.mgrFlappyBird.config.rewards.map(([score, tickets]) => `${score}分${tickets}张永兴节券`).join('\n');
  }
  protected note(): string {
    const tickets = game.mgrFlappyBird.ticketsFor(this.context.curScore);
    if (!tickets) return '还差一点，就有永兴节券了。';
    const { mgrAnniversary2023 } = game;
    // There is only one 永兴节 in a life.
    const use = mgrAnniversary2023.isOn()
      ? '公园里正收着呢。'
      : mgrAnniversary2023.isStageOver()
        ? '节过完了，当书签。'
        : '到永兴节才换东西，先攒着。';
    return `永兴节券 ${tickets} 张。${use}`;
  }
}
