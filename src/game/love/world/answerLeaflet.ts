import type { Actor } from '@/world/actors/Actor';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';

/** Somebody who hands out leaflets, and hears what became of one. */
export interface LeafletGiver {
  receiveFlyer(): void;
  rejectFlyer(): void;
}
/** Game seconds in which nobody wants a second one. */
const AGAIN = 1800;
const sighs = ['不要一直给我发!', '给你脸了是吗?', '刚刚已经拿过了呀?'];

/** People who were offered a second one too soon, and get no third. */
const pestered = new WeakSet<Actor>();
export const isPestered = (actor: Actor): boolean => pestered.has(actor);

/** He has been asked a short while ago. */
export const isAskedLately = ({ lastDealState, lastDealFlyerTime }: Actor): boolean =>
  lastDealState !== 'none' && game.mgrGameTimer.getCurTime() - lastDealFlyerTime <= AGAIN;

/** Somebody in the street is offered a leaflet: he stops, and takes it, says no, or remembers the last one. */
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
