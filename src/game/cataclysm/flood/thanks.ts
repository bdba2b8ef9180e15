import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { disaster } from '../disaster';
import { getSubmitTotalProgress } from '../farmland/submits';
import { isAterCataclysm, STEP } from './stage';

const gifts = [
  [10_002_710, 1],
  [10_002_711, 2],
] as const;
/** Share of the requested food and clothing that the player must have given for the gift. */
const WORTH_THANKS = 0.8;
const GREETING =
  '亲爱的打工人，为了感谢您在主线各阶段辛苦的付出！特为您奉上肝帝专属奖励！\n（我们之后会更加注意玩家的游玩体验，保障大家的游戏平衡！orz)';

/** Offers the makers' gift to a diligent player, once in a life. */
export function tryCompensate_2024_08_02(): boolean {
  const { nightmares } = disaster;
  if (nightmares.bCompensate2024_08_02 || !isInCompensateTime()) return false;
  if (getSubmitTotalProgress() < WORTH_THANKS) {
    nightmares.bCompensate2024_08_02 = true;
    game.mgrCataclysm.saveRecord();
    return false;
  }
  const list = gifts.map(([itemId, amount]) => `${cfg.get_item_template_db(itemId)!.name}x${amount}`).join('、');
  const take = () => {
    if (nightmares.bCompensate2024_08_02 || disaster.nightmares !== nightmares) return;
    nightmares.bCompensate2024_08_02 = true;
    game.mgrBag.giveAndShow(gifts);
    game.mgrCataclysm.saveRecord();
  };
  game.mgrTip.alertPrompt('奖励', `${GREETING}\n    ${list}`, '收 下', take, 'left');
  return true;
}
/** Whether the gift is due: from the day on which the star of the town is chosen. */
const isInCompensateTime = (): boolean => isAterCataclysm() && game.mgrPlot.isTaskFinished(STEP.star);
