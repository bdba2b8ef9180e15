import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';

interface Head {
  nodeSpine: Node;
  labelRobotName?: Label;
  labelLevel: Label;
  labelExp: Label;
  progressBarExp: ProgressBar;
}
/** Returns the share for a bar, at least 0.01, so that it is never quite empty. */
export const shareOf = (value: number, most: number): number => Math.min(1, Math.max(0.01, value / Math.max(1, most)));

/** Shows the player's robot with its name, level and experience. Returns its figure, which the caller must give back to the pool. */
export function fillRobotHead(
  { nodeSpine, labelRobotName, labelLevel, labelExp, progressBarExp }: Head,
  spine: Spine | null = null,
  size = 1.4,
): Spine | null {
  const { mgrHappyFight } = game;
  const robot = cfg.get_robot_db(mgrHappyFight.getRobotId());
  if (!robot) return spine;
  let figure = spine;
  if (!figure) {
    figure = game.mgrPool.get('spine', robot.spine) as Spine;
    figure.scale = size;
    figure.play('idle');
    nodeSpine.addChild(figure);
  }
  if (labelRobotName) labelRobotName.string = robot.name;
  labelLevel.string = `${mgrHappyFight.getRobotLevel()}`;
  const need = mgrHappyFight.getRobotLevelConfig(robot.id, mgrHappyFight.getRobotLevel())?.needExp ?? 1;
  const exp = mgrHappyFight.getRobotExp();
  const bTop = mgrHappyFight.isRobotMaxLevel();
  labelExp.string = bTop ? '已满级' : `经验：${exp}/${need}`;
  progressBarExp.progress = bTop ? 1 : shareOf(exp, need);
  return figure;
}
