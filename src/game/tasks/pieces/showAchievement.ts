import { cfg } from '@/cfg';
import type { Bound } from '@/kit/piece';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { formatMoney } from '@/zvframework/tools/texts';
import { ACHIEVEMENT_TYPE } from '../rows';
import { tellProgress } from '../tellProgress';
import type { achievementRow } from './achievementRow';

/**
 * Fills the row of an achievement. The description of a hidden achievement can always be read. `bOpens`: a hidden achievement looks like all others
 * once its reward is taken.
 */
export function showAchievement(row: Bound<ReturnType<typeof achievementRow>>, id: number, bOpens = false): void {
  const { title, type, baseTaskId, rewards, theme } = cfg.get_achievement_db(id)!;
  const [, description = ''] = title.split(';');
  const state = game.mgrAchievement.getAchievementState(id);
  const isHidden = type === ACHIEVEMENT_TYPE.HIDE;
  const looksHidden = isHidden && !(bOpens && state === E_TASK_STATE.GetedReward);
  row.spriteBg_hide.active = looksHidden;
  row.spriteBg_nomal.active = !looksHidden;
  row.spriteTheme.loadSpriteFrameAdaptDouble(cfg.get_achievement_theme_db(theme)!.icon);
  row.labelDes1.string = game.mgrAchievement.getName(id);
  row.labelDes2.string = tellProgress(description, baseTaskId);
  const [itemId, amount] = rewards[0]!;
  row.spriteReward.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
  row.labelReward.string = formatMoney(amount);
  row.buttonFetch.node.active = state === E_TASK_STATE.Finished;
  row.spriteDone.node.active = state === E_TASK_STATE.GetedReward;
}
