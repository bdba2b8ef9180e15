import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { priced } from '@/kit/purse';
import { GameController } from '@/world/control/GameController';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr, spanText } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { skillOf } from '../events';
import { askToLeave, payFor } from '../leave';
import { MASSAGE_SERVICE } from '../mgrMassage';
import type prefab from './vMassageTherapistSelectDialog.prefab';

interface Context {
  fOnSelect(therapistId: number): void;
  fOnBack(): void;
}
const TINGER = 3;
/** Favour for a whole heart. */
const perLoveValue = 30;
const VIDEO = AD_EVENT_DB_ID.kvideo_massage_tinger;
const three = [1, 2, 3] as const;

/** Returns the possible gain of mood and health from a masseur, from the worst result to the best, or that the player needs no massage today. */
function tellGain(id: number): string {
  const { MASSAGE } = MASSAGE_SERVICE;
  const minutes = skillOf(id, MASSAGE).consumeTime;
  const ends = Object.values(cfg.get_massage_end_event_db_map())
    .filter(({ therapistId, serviceType }) => therapistId === id && serviceType === MASSAGE)
    .map(({ fell, health }) => game.mgrPlayerState.foreseeTreat([fell, 0, health], minutes));
  const [feels, healths] = [ends.map(([feel]) => feel!), ends.map(([, , health]) => health!)];
  if (Math.max(...feels, ...healths) <= 0) return '你今天精神着呢，不用按';
  return [feels.some(Boolean) && `心态${spanText(feels)}`, healths.some(Boolean) && `健康${spanText(healths)}`].filter(Boolean).join('，');
}

/** Whether 婷儿 has time off. */
const rests = (): boolean => {
  const tinger = [...(GameController.ins?.actorsMap.values() ?? [])].find(({ name }) => name === 'NPCTingEr') as unknown as
    | { isWorking?(): boolean }
    | undefined;
  return tinger?.isWorking ? !tinger.isWorking() : false;
};

/** The choice of one of three masseurs. */
export class vMassageTherapistSelectDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    game.mgrSound.play(randomOne([SOUND.welcome, SOUND.comeIn, SOUND.layDown])!);
    this.nodeCardMask3.active = rests();
    this.nodeCardMask3.opacity = 130;
    this.nodeRests.active = this.nodeCardMask3.active;
    if (game.mgrLove.isTreating(cfg.get_massage_therapist_db(TINGER)!.npcId)) this.therapist3.say('脚先跟你去吃饭，手也得去。');
    this.nodeMud.active = game.mgrCataclysm2.isMuddy('BuildingMassage');
    if (this.nodeMud.active) this.therapist2.say('那摊泥先来的，不加钟。');
    for (const n of three) {
      const { name, price, desc, npcId } = cfg.get_massage_therapist_db(n)!;
      this[`labelName${n}`].string = name;
      this[`labelPrice${n}`].string = `${formatNumToStr(price)}元`;
      priced(this[`buttonTherapist${n}`], () => (this.isForVideo(n) ? 0 : price));
      this[`labelDesc${n}`].string = desc;
      this[`labelGain${n}`].string = tellGain(n);
      this.showHearts(n, game.mgrPlot.getFavorite(npcId));
    }
  }
  private showHearts(card: (typeof three)[number], favour: number): void {
    for (const k of three) {
      const heart = this[`spriteLove${card}${k}`];
      const filled = Math.max(0, Math.min(1, (favour - perLoveValue * (k - 1)) / perLoveValue));
      heart.active = filled > 0;
      const { height } = heart.localBounds;
      heart.clip = filled < 1 ? { x: -heart.width / 2, y: -height / 2, width: heart.width * filled, height } : null;
    }
  }

  private choose(id: number): void {
    if (this.bClosing) return;
    if (id === TINGER && this.nodeCardMask3.active) game.mgrTip.showMsgTip('婷儿正在休息中...');
    else {
      const { price } = cfg.get_massage_therapist_db(id)!;
      const bFree = this.isForVideo(id) && !game.mgrBag.affords(price);
      takeTime({ minutes: skillOf(id, MASSAGE_SERVICE.MASSAGE).consumeTime, price: bFree ? 0 : price }, (bAsked) => this.offer(id, bAsked));
    }
  }
  private isForVideo(id: number): boolean {
    return id === TINGER && game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
  }
  private offer(id: number, bAsked: boolean): void {
    if (this.isForVideo(id)) this.offerVideo();
    else {
      const { price, name } = cfg.get_massage_therapist_db(id)!;
      payFor('技师选择', `是否花费${price}选择${name}?`, price, ITEM_REASON_DB_ID.masseurBooked, () => this.book(id), bAsked);
    }
  }
  private offerVideo(): void {
    const { price } = cfg.get_massage_therapist_db(TINGER)!;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    const fMoneyCallback = () => {
      if (!game.mgrBag.pay(price, ITEM_REASON_DB_ID.masseurBooked)) {
        game.mgrTip.showMsgTip('金钱不足!');
        return;
      }
      this.book(TINGER);
    };
    game.mgrDirector.openDialog('vAdMassageTingerDialog', { fMoneyCallback, fOneAdCallback: () => this.book(TINGER) });
  }
  private book(id: number): void {
    this.context.fOnSelect?.(id);
    this.closeDialog(true);
  }
  onTouchButtonTherapist1 = (): void => this.choose(1);
  onTouchButtonTherapist2 = (): void => this.choose(2);
  onTouchButtonTherapist3 = (): void => this.choose(3);
  override onTouchButtonBack(): void {
    askToLeave(this, () => this.context.fOnBack?.());
  }
}
