import type { Actor } from '@/world/actors/Actor';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';

/** The person who hands out leaflets, with callbacks for the result. */
export interface LeafletGiver {
  receiveFlyer(): void;
  rejectFlyer(): void;
}
/** Game seconds in which a passer-by doesn't want another leaflet. */
const AGAIN = 1800;
const sighs = ['不要一直给我发!', '给你脸了是吗?', '刚刚已经拿过了呀?'];

/** People who were asked again too soon. They are not asked a third time. */
const pestered = new WeakSet<Actor>();
export const isPestered = (actor: Actor): boolean => pestered.has(actor);

/** Whether the passer-by was offered a leaflet a short while ago. */
export const isAskedLately = ({ lastDealState, lastDealFlyerTime }: Actor): boolean =>
  lastDealState !== 'none' && game.mgrGameTimer.getCurTime() - lastDealFlyerTime <= AGAIN;

/** Offers a leaflet to a passer-by, who takes it, refuses, or complains about the last one. */
export function answerLeaflet(actor: Actor, giver: LeafletGiver): void {
  const row = MapData.getNpcFeedbackConfig(actor.interactiveName);
  const answer = (motion: 'agree' | 'refuse', words?: string, style = 'red'): void => {
    actor.database?.setData('bTalkingAboutFlyer', true);
    if (words) actor.playBubble(words, style);
    actor.playAnim(motion, 0, false, () => {
      actor.playIdleAnim();
      actor.database?.setData('bTalkingAboutFlyer', false);
    });
  };
  if (!row) {
    answer('agree');
    giver.rejectFlyer();
  } else if (isAskedLately(actor)) {
    answer('agree', actor.lastDealState === 'reject' ? '我不是已经拒绝你了吗!' : randomOne(sighs));
    pestered.add(actor);
    giver.rejectFlyer();
  } else {
    const bTaken = random() < row.receiveFlyerRatio;
    pestered.delete(actor);
    actor.lastDealFlyerTime = game.mgrGameTimer.getCurTime();
    actor.lastDealState = bTaken ? 'receive' : 'reject';
    answer(bTaken ? 'agree' : 'refuse', randomOne(bTaken ? row.receiveFlyerDialuges : row.rejectFlyerDialogues), bTaken ? 'blue' : 'red');
    if (bTaken) giver.receiveFlyer();
    else giver.rejectFlyer();
  }
}
