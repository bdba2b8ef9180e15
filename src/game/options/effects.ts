import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { spend } from '@/world/work/takeTime';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { getOff } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { sum } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import type { Act, Effect } from './rows';
import { type OptionSource, verbOf } from './verbs';
import { sitDown } from './world/sitting';

const GOLD = ItemConst.ITEM_ID_GOLD;

type Kind = Effect['do'];
type Of<K extends Kind> = Extract<Effect, { do: K }>;
interface Deed<K extends Kind> {
  /** Returns the reason why the effect can't happen now, or null. With a reason nothing is taken. */
  test?(effect: Of<K>, source: OptionSource): string | null;
  run(effect: Of<K>, source: OptionSource): void;
}

const testVerb = (act: Act, source: OptionSource): string | null => verbOf((act as { verb: string }).verb)?.test?.(act, source) ?? null;
const runVerb = (act: Act, source: OptionSource): void => verbOf((act as { verb: string }).verb)?.run(act, source);

/** Price of the effects in 元. */
export function priceOf(effects: readonly Effect[]): number {
  const prices = effects.flatMap((effect) => {
    if (effect.do === 'act') return verbOf(effect.verb)?.price?.(effect) ?? 0;
    return effect.do === 'items' ? effect.list.map(([id, amount]) => (id === GOLD ? Math.max(0, -amount) : 0)) : 0;
  });
  return sum(prices);
}

/** Possible later prices in 元, for effects that only set the amount after the start. */
export const laterOf = (effects: readonly Effect[]): readonly number[] =>
  effects.flatMap((effect) => (effect.do === 'act' ? (verbOf(effect.verb)?.later?.(effect) ?? []) : []));

/** Returns the lowest price in 元 that the player pays after these effects, such as in a view that they open; infinite if there is none. */
export const leastOf = (effects: readonly Effect[]): number =>
  sum(effects.map((effect) => (effect.do === 'open' && effect.check && verbOf(effect.check.verb)?.least?.()) || 0)) ||
  Math.min(...laterOf(effects), Number.POSITIVE_INFINITY);

/** Minutes that these effects let pass by themselves. */
export const minutesIn = (effects: readonly Effect[]): number =>
  sum(effects.map((effect) => (effect.do === 'act' ? (verbOf(effect.verb)?.minutes ?? 0) : effect.do === 'time' ? effect.minutes : 0)));

/** Whether this option takes the player into the place behind the door. */
export const leadsIn = ({ effects }: { effects: readonly Effect[] }): boolean =>
  effects.some((effect) => effect.do === 'warp' || (effect.do === 'act' && verbOf(effect.verb)?.bLeadsIn));

function nextStory(id: number, turns: readonly number[], fits: Readonly<Record<number, string>> = {}): number {
  const { mgrOptions } = game;
  const tag = `story${id}`;
  const fitting = [id, ...turns].filter((one) => Condition.holds(fits[one], `story ${one}`));
  const next =
    mgrOptions.turnOf(
      tag,
      fitting.map((one) => ({ id: one })),
    )?.id ?? id;
  mgrOptions.hear(tag, next);
  return next;
}

/** Seconds for which an answer is shown above the speaker. */
const ANSWER_SECONDS = 4;
const deeds: { [K in Kind]: Deed<K> } = {
  open: {
    test: ({ check }, source) => (check ? testVerb(check, source) : null),
    run: ({ view, context }, { uid, npcId, fOnDone }) =>
      void game.mgrDirector.openNamed(view, { ...context, uid, npcId, ...(fOnDone && { fOnLoadFinished: fOnDone }) }),
  },
  story: {
    run: ({ id, turns, fits, after = [] }, { fOnDone, ...source }) => {
      const told = (): void => {
        runEffects(after, source);
        fOnDone?.();
      };
      game.mgrStory.playStory(turns ? nextStory(id, turns, fits) : id, null, null, told, source.npcTag);
    },
  },
  chat: {
    run: ({ id, after = [] }, source) => game.mgrPhone.takeCall(id, () => runEffects(after, source)),
  },
  say: {
    run: ({ who, texts, style, shows, bSits }, { uid }) => {
      const world = GameController.ins;
      const speaker = who === 'role' ? world?.role : world?.actorsMap.get(uid ?? -1);
      if (bSits) sitDown(ANSWER_SECONDS);
      // The player has asked for this answer, so it replaces small talk and stays long enough to be read.
      speaker?.playBubble(randomOne(texts) ?? '', style, { shows, seconds: ANSWER_SECONDS, bUpdate: true });
    },
  },
  ask: {
    // A question isn't asked if its "yes" is impossible and its "no" does nothing.
    test: ({ yes, no = [] }, source) => (no.length ? null : refusalOf(yes, source)),
    run: ({ title, text, yes, no = [] }, source) =>
      void game.mgrTip.alertPrompt2(
        title,
        text,
        '算了',
        '好',
        () => runEffects(no, source),
        () => {
          const refusal = refusalOf(yes, source);
          if (refusal) game.mgrTip.showMsgTip(refusal);
          else spend(priceOf(yes), () => runEffects(yes, source));
        },
      ),
  },
  amount: {
    run: ({ max, decimal = false, then }, source) => {
      const most =
        max === 'balance' ? game.mgrBank.getBalance() : typeof max === 'number' ? max : game.mgrBag.getItemAmount(max === 'gold' ? GOLD : max.item);
      game.GameProxy.openNumBoard(most, (amount) => runVerb({ ...(then as object), amount } as unknown as Act, source), decimal);
    },
  },
  items: {
    test: ({ list }) => {
      const missing = list.find(([id, amount]) => amount < 0 && game.mgrBag.getItemAmount(id) < -amount);
      if (!missing) return null;
      return missing[0] === GOLD ? `还差${Math.ceil(-missing[1] - game.mgrBag.gold)}块` : '东西不够，先去凑一凑';
    },
    run: ({ list, reason = '', silent }) => {
      for (const [id, amount] of list) if (amount < 0 || silent) game.mgrBag.addItemAmount(id, amount, reason);
      if (!silent)
        game.mgrBag.giveAndShow(
          list.filter(([, amount]) => amount > 0),
          reason,
        );
    },
  },
  drop: {
    run: ({ dropId }) => game.mgrBag.giveAndShow(game.mgrDrop.drop(dropId).map(({ itemId, amount }) => [itemId, amount] as const)),
  },
  state: {
    run: ({ feel = 0, full = 0, health = 0 }) => {
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel);
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, full);
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, health);
    },
  },
  time: { run: ({ minutes }) => game.mgrGameTimer.trySkipTime(60 * minutes) },
  buff: { run: ({ id, off }) => (off ? game.mgrBuff.removeBuff(id) : game.mgrBuff.addBuff(id)) },
  relation: {
    run: ({ npc, favour = 0, rely = 0, trust = 0 }) => {
      game.mgrPlot.addFavorability(npc, favour);
      game.mgrPlot.addRely(npc, rely);
      game.mgrPlot.addTrust(npc, trust);
    },
  },
  contact: { run: ({ npc }) => game.mgrPlot.addWechat(npc) },
  wear: {
    run: ({ cloth, headwear, vehicle, emote, skin }) => {
      const { mgrGame, mgrEmote } = game;
      if (cloth !== undefined) mgrGame.setClothId(cloth);
      if (headwear !== undefined) mgrGame.setHeadwearId(headwear);
      if (vehicle !== undefined) mgrGame.setVehicleId(vehicle);
      if (emote !== undefined) mgrEmote.setEmoteId(emote);
      if (skin !== undefined) mgrGame.setTempSkin(skin);
    },
  },
  task: {
    run: ({ id, to }) => {
      if (to === 'start') game.mgrPlot.accept(id);
      else if (to === 'finish') game.mgrTask.finishBaseTask(id);
      else if (to === 'reward') game.mgrPlot.obtainTaskReward(id);
      else if (to === 'next') game.mgrPlot.showNext(id);
      else game.mgrPlot.resetTask(id);
    },
  },
  event: { run: ({ name, value, param }) => game.mgrTask.commitData(name, value, param) },
  job: {
    run: ({ id, to }) => {
      if (to === 'test') game.mgrJob.joinJobTest(id);
      else if (to === 'unlock') game.mgrJob.unlockJob(id);
      else if (to === 'accept') game.mgrJob.acceptJob(id);
      else game.mgrJob.finishedJob(id);
    },
  },
  button: { run: ({ id }) => game.mgrGame.tryUnlcokButton(id, true) },
  guide: { run: ({ id, step = 0 }) => MsgHandler.sendMsg('MSG_GUIDE_BEGIN', { id, step }) },
  walk: { run: ({ to }) => sendRole(to, (x, y) => GameController.ins?.moveToPos({ x, y })) },
  warp: {
    run: ({ to, loadingId }) => {
      if (loadingId) game.mgrDirector.openDialog('vCurrency2LoadingDialog', { loadingId, callbackFunc: () => arriveAt(to) });
      else arriveAt(to);
    },
  },
  ride: {
    test: () => (game.mgrHouseBuy.isBreakPromise() ? '当前正处于失信状态，无法乘坐地铁！' : null),
    run: ({ to }, { fOnDone }) => {
      const arrive = () => {
        arriveAt(to);
        fOnDone?.();
        getOff();
      };
      game.mgrDirector.openDialog('vBycleDialog', { fOnDialogClose: arrive });
    },
  },
  scene: { run: ({ name }) => game.mgrDirector.warpSceneWithEffect(name) },
  perform: { run: ({ script, then = [] }, source) => game.mgrPerform.playScript(script, () => runEffects(then, source)) },
  send: { run: ({ message, payload }) => MsgHandler.sendMsg(message, payload as never) },
  gameOver: { run: ({ reason }) => game.mgrGameTimer.gameFailed(reason) },
  act: {
    test: (effect, source) => testVerb(effect as unknown as Act, source),
    run: (effect, source) => runVerb(effect as unknown as Act, source),
  },
};

/** A path point, a building, or a point of the map. */
type Place = string | [x: number, y: number];
function sendRole(to: Place, go: (x: number, y: number) => void): void {
  const point = typeof to === 'string' ? game.mgrGame.getPathPointData(to) : { x: to[0], y: to[1] };
  if (point) go(point.x, point.y);
  else console.warn('nobody knows the way to', to);
}

const arriveAt = (to: Place): void => sendRole(to, (x, y) => GameController.ins?.transmitToPos(x, y));

const deedOf = (effect: Effect): Deed<Kind> => deeds[effect.do] as Deed<Kind>;

/**
 * Whether these effects are complete only after a story, a ride or another deed that takes time, or when a view has opened. A player who closes the
 * game before that must not have paid.
 */
export const comesLater = (effects: readonly Effect[]): boolean =>
  effects.some((effect) => {
    if (effect.do === 'act') return verbOf(effect.verb)?.bTakesTime === true;
    const bAlone = effects.length === 1 && ['story', 'open', 'ride'].includes(effect.do);
    return bAlone || (effect.do === 'story' && effect.after !== undefined);
  });

/** The first reason why these effects can't happen now, or null. */
export function refusalOf(effects: readonly Effect[], source: OptionSource): string | null {
  for (const effect of effects) {
    const refusal = deedOf(effect).test?.(effect, source);
    if (refusal) return refusal;
  }
  return null;
}
/** Runs the effects. Passing time comes last, because it may end the day. */
export function runEffects(effects: readonly Effect[], source: OptionSource): void {
  for (const effect of effects) if (effect.do !== 'time') deedOf(effect).run(effect, source);
  for (const effect of effects) if (effect.do === 'time') deedOf(effect).run(effect, source);
}
