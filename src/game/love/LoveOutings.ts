import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { isOneDay } from '@/zvframework/tools/texts';
import { AT_REST } from './LoveLines';
import { LoveMeals } from './LoveMeals';
import type { LoverInfo } from './LovePeople';
import type { LoveMeetEventRow, LoveQuarrelRow } from './rows';
import { LOVE_NPC_MOOD } from './states';

const score = {
  [LOVE_NPC_MOOD.ANGRY]: 'angryScore',
  [LOVE_NPC_MOOD.SAD]: 'sadScore',
  [LOVE_NPC_MOOD.HAPPY]: 'happyScore',
  [LOVE_NPC_MOOD.NORMAL]: 'normalScore',
} as const;

/** Item type of toys, flowers and presents. */
const PRESENTS = 2;
/** Stage that counts for a heroine's presents while the player is engaged to another one. */
const FRIEND = 0;
/** Trust that a quarrel with the right answers brings. */
const HEARD_OUT = 3;

type MeetType = LoveMeetEventRow['type'];
type MetTime = 'lastRainUmbrellaTime' | 'lastBrickDrinkTime' | 'lastAccidentTime';
const metTimes: Record<MeetType, MetTime> = {
  RAIN_UMBRELLA: 'lastRainUmbrellaTime',
  BRICK_DRINK: 'lastBrickDrinkTime',
  TREAT_DATE_ACCIDENT: 'lastAccidentTime',
};

/** Presents, quarrels and chance meetings. */
export class LoveOutings extends LoveMeals {
  // ——— presents

  /** Whether the heroine takes a present now. She doesn't take the same item again within a fortnight. */
  static isGiftCanSend(npcId: number, itemId: number): boolean {
    const info = this.getLoverInfo(npcId);
    return info !== undefined && !info.bBreaking && this.giftRow(info, npcId, itemId) !== undefined && !this.isRecent(info.decs[itemId]);
  }
  /** Names the cheapest present from a shop that the heroine would take now: "小镜子她会收，满满超市有。" */
  static tellGift(npcId: number): string {
    const { stage = 0 } = this.getLoverInfo(npcId) ?? {};
    const [gift] = Object.keys(this.tables.loveGifts[npcId]?.[stage] ?? {})
      .map((itemId) => cfg.get_item_template_db(Number(itemId))!)
      // Handmade presents, such as a garland, have no price and are in no shop.
      .filter(({ id, itemType, sellItemAmount }) => itemType === PRESENTS && sellItemAmount && this.isGiftCanSend(npcId, id))
      .sort((a, b) => a.sellItemAmount! - b.sellItemAmount!);
    return gift ? `${gift.name}她会收，${gift.access}有。` : '';
  }
  private static giftRow({ stage }: LoverInfo, npcId: number, itemId: number) {
    return this.tables.loveGifts[npcId]?.[this.isTaken(npcId) ? FRIEND : stage]?.[itemId];
  }
  /** Gives a present and returns the story of the heroine's answer. 0: she doesn't take it, and the player keeps it. */
  static sendNpcGift(npcId: number, itemId: number): number {
    const info = this.getLoverInfo(npcId);
    if (!info) return 0;
    const row = this.giftRow(info, npcId, itemId);
    info.giftScore = row?.[score[info.mood]] ?? 0;
    if (row) {
      info.decs[itemId] = game.mgrGameTimer.getCurTime();
      game.mgrBag.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.loveGift);
      game.mgrTask.commitData('MSG_SEND_GIFT_SOMEBODY', 1, String(npcId));
      game.mgrTask.commitData('MSG_SEND_GIFT_OPPOSITE', 1);
    }
    this.saveRecord();
    return row?.nextStoryId ?? 0;
  }

  // ——— setbacks

  static subLoveLevel(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    if (!info || info.progress <= 1) return;
    info.progress--;
    this.saveRecord();
  }
  /** Drops the heroine's event for today, unless one of its tasks is done already. */
  static resetLoveEventProgress(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    if (!info || this.hasBegun(info)) return;
    this.dropEvent(info);
    info.lastEventRefreshTime = game.mgrGameTimer.getCurTime();
    this.saveRecord();
  }

  // ——— quarrels

  /** Returns the heroine's quarrel for today, if she has one: the one played longest ago, and none twice within a fortnight. */
  static findQuarrel(npcId: number): LoveQuarrelRow | undefined {
    if (!this.isInLoveWithNpc(npcId) || this.isDisappeared(npcId) || this.getNpcMood(npcId) !== LOVE_NPC_MOOD.ANGRY) return undefined;
    // The first quarrel of each heroine belongs to a chapter of her story.
    const [, ...hers] = Object.values(cfg.get_love_quarrel_db_map()).filter((row) => row.npcId === npcId);
    const since = ({ id }: LoveQuarrelRow): number => this.record.lived[id] ?? 0;
    return hers.filter((row) => !this.isRecent(since(row))).sort((a, b) => since(a) - since(b))[0];
  }
  static coax(npcId: number, fOnDone = () => {}): void {
    const quarrel = this.findQuarrel(npcId);
    if (!quarrel) return;
    const fOnDialogClose = () => {
      this.record.lived[quarrel.id] = game.mgrGameTimer.getCurTime();
      this.saveRecord();
      fOnDone();
    };
    game.mgrDirector.openDialog('vLoversQuarrelDialog', { stageId: quarrel.id, fOnDialogClose });
  }
  /** Improves the heroine's mood and trust after a quarrel with the right answers. */
  static makeUp(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    if (!info) return;
    info.mood = LOVE_NPC_MOOD.HAPPY;
    game.mgrPlot.addTrust(npcId, HEARD_OUT);
    this.saveRecord();
  }

  // ——— chance meetings

  static canRainUmbralla(npcId: number, meeting?: LoveMeetEventRow): boolean {
    return this.canComeBy(npcId, meeting, 'RAIN_UMBRELLA', () => game.mgrWeather.isRain());
  }
  static canBrickDrink(npcId: number, meeting?: LoveMeetEventRow): boolean {
    return this.canComeBy(npcId, meeting, 'BRICK_DRINK', () => game.mgrMoveBrick.canBrickDrink());
  }
  static canDateAccident(npcId: number, meeting?: LoveMeetEventRow): boolean {
    return this.canComeBy(npcId, meeting, 'TREAT_DATE_ACCIDENT', () => this.isTreating() && !this.isTreating(npcId));
  }
  private static canComeBy(npcId: number, meeting: LoveMeetEventRow | undefined, type: MeetType, isTime: () => boolean): boolean {
    const info = this.getLoverInfo(npcId);
    if (!info || !isTime() || this.isBreakWithNpc(npcId) || this.isTaken(npcId) || !this.canMeet(meeting)) return false;
    return !isOneDay(game.mgrGameTimer.getCurTime(), info[metTimes[type]]) && this.meetingsOf(npcId, type).length > 0;
  }
  /** Returns the chance meetings of the heroine's present step: new ones first, then those longest ago. */
  private static meetingsOf(npcId: number, type: MeetType): LoveMeetEventRow[] {
    const { stage = 0, progress = 0 } = this.getLoverInfo(npcId) ?? {};
    const ids = this.tables.loverProgressConfigs[npcId]?.[stage]?.[progress]?.meetEventIds ?? [];
    const since = ({ id }: LoveMeetEventRow): number => this.record.met[id] ?? 0;
    const all = ids.flatMap((id) => cfg.get_love_meet_event_db(id) ?? []);
    return all.filter((row) => row.type === type).sort((a, b) => since(a) - since(b));
  }
  /** Whether a chance meeting may come: one a day at most, and the same one only after two months, because the player still knows its words. */
  private static canMeet(meeting?: LoveMeetEventRow): boolean {
    const now = game.mgrGameTimer.getCurTime();
    const { met } = this.record;
    return !Object.values(met).some((time) => isOneDay(now, time)) && !(meeting && this.isRecent(met[meeting.id], AT_REST));
  }
  /** Returns the chance meeting with the heroine that fits now, if there is one. */
  static findMeeting(npcId: number): LoveMeetEventRow | undefined {
    if (this.isDisappeared(npcId)) return undefined;
    const ways = { RAIN_UMBRELLA: 'canRainUmbralla', BRICK_DRINK: 'canBrickDrink', TREAT_DATE_ACCIDENT: 'canDateAccident' } as const;
    for (const [type, test] of Object.entries(ways) as [MeetType, (typeof ways)[MeetType]][]) {
      // While the player is out with a heroine, the only chance meeting is that with another heroine on the way to the meal.
      if (this.isTreating() !== (type === 'TREAT_DATE_ACCIDENT')) continue;
      const found = this[test](npcId) && this.meetingsOf(npcId, type).find((meeting) => this[test](npcId, meeting));
      if (found) return found;
    }
    return undefined;
  }
  static noteMeeting(npcId: number, { id, type }: LoveMeetEventRow): void {
    const now = game.mgrGameTimer.getCurTime();
    this.record.met[id] = now;
    this.getLoverInfo(npcId)![metTimes[type]] = now;
    this.saveRecord();
  }
}
