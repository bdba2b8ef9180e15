/*
 * Carries out the commands of a scene script on an actor. Arguments arrive as strings by position
 * and are parsed here. Whatever is thrown is caught by mgrPerform, which logs it and counts the
 * command as done, so the scene goes on.
 */
import { MAX_Z } from '@/engine/node';
import type { Acting } from '@/world/actors/Acting';
import { EFFECT_TYPE } from '@/world/actors/EffectLifeTime';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import type { PerformCommand } from './rows';

/** Items that were put down for a scene, by their numbers in the script. */
export type Props = Map<number, number>;

const BUBBLE = 1.5;
/**
 * Cuts off decimals, so '12.7' gives 12; a missing or unreadable number gives 0.
 */
const whole = (text = ''): number => Number.parseInt(text, 10) || 0;

function pointOf(name = ''): { x: number; y: number } {
  const point = game.mgrGame.getPathPointData(name);
  if (!point) throw new Error(`there is no place ${name}`);
  return point;
}

/** The commands of a script. A command is done at once, unless it returns `later` and calls `done` itself. */
export const commands: Record<PerformCommand, (actor: Acting, content: readonly string[], props: Props, done: () => void) => unknown> = {
  设置位置: (actor, [to]) => actor.appear(pointOf(to)),
  移动位置: (actor, [to, moveAnim = '', idleAnim = '', speed], _props, done) => {
    const point = pointOf(to);
    actor.moveAnim = moveAnim;
    actor.moveSpeed = whole(speed);
    // Passes `done` on, so the step stays open until the walk calls it; returning 'later' keeps
    // mgrPerform from closing the command at once.
    actor.walkTo(point, idleAnim, done);
    return 'later';
  },
  播放气泡: (actor, [text = '', seconds]) => actor.say(text, Number(seconds) || BUBBLE),
  // Loops unless the argument is exactly 'FALSE', so a missing one loops too.
  播放动作: ({ actor }, [name = '', loop]) => actor.playAnim(name, 0, loop !== 'FALSE'),
  播放表情: ({ actor }, [emote]) => {
    if (actor.name !== 'role') throw new Error(`错误 ${actor.name} has only one face`);
    game.mgrEmote.setEmoteId(whole(emote));
  },
  生成物品: (_actor, [at, item, bTemp, number], props) => {
    const { x, y } = pointOf(at);
    const uuid = game.mgrGarbage.addGarbage(x, y, whole(item), 1, -1, 0, 0, Boolean(bTemp));
    // Only temporary items get a number here, by which a later command can pick them up.
    if (bTemp) props.set(whole(number), uuid);
  },
  生成特效: (_actor, [at, effect = '', seconds, scale]) => {
    const shown = GameController.ins?.addEffect(EFFECT_TYPE.ANIM_NODE, effect, whole(seconds), pointOf(at), MAX_Z);
    if (shown) shown.scale = whole(scale) || 1;
  },
  捡起物品: (_actor, [number], props) => game.mgrGarbage.collect(props.get(whole(number)) ?? -1),
  人物渐隐: (actor) => actor.fadeOut(),
};
