import { cfg } from '@/cfg';
import type {
  LoveEventPoolRow,
  LoveGiftRow,
  LoveHouseMovingNpcDialogueRow,
  LoveMenuFavorityRow,
  LoveProgressRow,
  LoveTreatFavorityRow,
} from './rows';
import { LOVE_NPC_MOOD, type LoveMood } from './states';

type Numbered<T> = Record<number, T>;
interface EventPool {
  accompanyEvents: LoveEventPoolRow[];
  consumeEvents: LoveEventPoolRow[];
}

/** The rows of all love stories, sorted for lookups. Faults in them are reported once, and the rest is used. */
export class LoveTables {
  /** By heroine, stage and step. */
  readonly loverProgressConfigs: Numbered<Numbered<Numbered<LoveProgressRow>>> = {};
  readonly loverEventPools: Numbered<EventPool> = {};
  /** By group: all lines, and those still to be said. */
  readonly loveDialogues: Numbered<{ origin: LoveHouseMovingNpcDialogueRow[]; cache: LoveHouseMovingNpcDialogueRow[] }> = {};
  /** By heroine, stage and item. */
  readonly loveGifts: Numbered<Numbered<Numbered<LoveGiftRow>>> = {};
  /** By heroine, stage and mood. */
  readonly probablyRestaurantConfigs: Numbered<Numbered<Partial<Record<LoveMood, LoveTreatFavorityRow[]>>>> = {};
  /** By heroine and dish. */
  readonly menuFavorityConfigs: Numbered<Numbered<LoveMenuFavorityRow>> = {};
  readonly pool2NpcId = new Map<number, number>();
  readonly event2NpcId = new Map<number, number>();

  constructor() {
    this.readSteps();
    this.readPools();
    cfg.forDb_love_house_moving_npc_dialogue_db((_id, row) => {
      this.loveDialogues[row.group] ??= { origin: [], cache: [] };
      this.loveDialogues[row.group]!.origin.push(row);
    });
    cfg.forDb_love_gift_db((_id, row) => {
      const gifts = (this.loveGifts[row.npcId] ??= {});
      (gifts[row.stage] ??= {})[row.itemId] = row;
    });
    cfg.forDb_love_treat_favority_db((_id, row) => {
      const places = (this.probablyRestaurantConfigs[row.npcId] ??= {});
      ((places[row.stage] ??= {})[LOVE_NPC_MOOD[row.mood]] ??= []).push(row);
    });
    cfg.forDb_love_menu_favority_db((_id, row) => {
      (this.menuFavorityConfigs[row.npcId] ??= {})[row.menuId] = row;
    });
    this.readOwners();
  }

  private readSteps(): void {
    cfg.forDb_love_progress_db((_id, row) => {
      const stages = (this.loverProgressConfigs[row.npcId] ??= {});
      const steps = (stages[row.stageId] ??= {});
      if (steps[row.progress]) console.error(`进度重复: ${row.id}`);
      steps[row.progress] = row;
    });
  }
  private readPools(): void {
    cfg.forDb_love_event_pool_db((_id, row) => {
      const pool = (this.loverEventPools[row.poolId] ??= { accompanyEvents: [], consumeEvents: [] });
      if (row.weight <= 0) console.error(`${row.id} weight == 0`);
      const event = cfg.get_love_event_db(row.eventId);
      if (event?.type === 'ACCOMPANY') pool.accompanyEvents.push(row);
      else if (event?.type === 'CONSUME') pool.consumeEvents.push(row);
      else if (event) console.error(`恋爱事件: ${event.id} 类型错误: ${event.type}`);
      else console.error(`poolId: ${row.id}=>eventId:${row.eventId} 不存在!`);
    });
  }
  /** Reports pools and events that belong to more than one heroine. */
  private readOwners(): void {
    cfg.forDb_love_progress_db((_id, { npcId, eventPool }) => {
      const owner = this.pool2NpcId.get(eventPool) ?? npcId;
      this.pool2NpcId.set(eventPool, owner);
      if (owner !== npcId) console.error(`配置检查:npcId: ${npcId}-poolId:${eventPool}  与 ${owner}冲突`);
    });
    for (const [poolId, { accompanyEvents, consumeEvents }] of Object.entries(this.loverEventPools)) {
      const npcId = this.pool2NpcId.get(Number(poolId));
      if (npcId === undefined) continue;
      for (const { eventId } of [...accompanyEvents, ...consumeEvents]) {
        const owner: number = this.event2NpcId.get(eventId) ?? npcId;
        this.event2NpcId.set(eventId, owner);
        if (owner !== npcId) console.error(`配置检查:npcId: ${npcId}-eventId:${eventId}  与 ${owner}冲突`);
      }
    }
  }
}
