import { cfg } from '@/cfg';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { winAgainst } from './vChessDialog';
import type prefab from './vChessWinDialog.prefab';

interface WinContext {
  bChallenge?: boolean;
  bAnniversary?: boolean;
  /** Whether the game was a round of the tournament. */
  bChessParkFight?: boolean;
  lose?: boolean;
  championFlag?: boolean;
}

/** Shows how a game of gomoku ended, and what the player gets for it. */
export class vChessWinDialog extends dialog<typeof prefab, WinContext>() {
  override onResourceLoaded(): void {
    const { bChallenge, bAnniversary, bChessParkFight } = this.context;
    if (bChessParkFight) this.showRound();
    else if (bChallenge) {
      this.keeper.meet({ who: 'ChessOwner', says: '再来一盘！……几点了？', face: 'wow' });
      this.tell('王老板把棋盘看了三遍，确定五颗真的连着。', winAgainst('boss'));
    } else if (bAnniversary)
      this.tell('他从兜里数出几张券，一张也没多数。', game.mgrAnniversary2023.config.rewardGobang, ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET);
    else {
      this.keeper.say('我把您的第七步记下来了。', 'shy');
      this.tell('小枰掏出攒了一星期的零钱，又把刚才那盘摆了一遍。', winAgainst('boy'));
    }
  }
  private showRound(): void {
    const { lose, championFlag } = this.context;
    const { chessFightCycle, chessFightReward } = game.mgrChessParkFight;
    this.labelTitle.string = '五子棋大赛';
    if (lose) {
      this.keeper.say('伞都收了。下回您先请。', 'smile');
      this.tell(`很遗憾，你被淘汰了！社区每隔${chessFightCycle}天会举办一次五子棋大赛,下次再来吧`);
      this.labelBtn2.string = '下次再来';
    } else if (championFlag) {
      this.keeper.say('您那五把伞，我认得。', 'happy');
      this.tell(`恭喜你赢得社区五子棋大赛的冠军,社区每隔${chessFightCycle}天会举办一次五子棋大赛，记得来参加哦！`, chessFightReward);
    } else {
      this.keeper.say('明天我换一把伞。', 'smile');
      this.tell('恭喜你赢得今天的比赛,记得明天来参加下一轮比赛哦！');
      this.labelBtn2.string = '明天见';
    }
  }
  private tell(content: string, amount = 0, itemId = Const.ITEM_ID_GOLD): void {
    this.labelContent.string = content;
    this.nodeReward.active = amount > 0;
    this.labelMoney.string = `+${formatNumToStr(amount)}`;
    this.spriteReward.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
  }
  onTouchButton2(): void {
    this.closeDialog();
  }
}
