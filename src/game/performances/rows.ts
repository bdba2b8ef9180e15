/** Commands for an actor. */
export type PerformCommand = '设置位置' | '移动位置' | '播放气泡' | '播放动作' | '播放表情' | '生成物品' | '生成特效' | '捡起物品' | '人物渐隐';

/** A scene in the streets: steps that follow each other, each with commands that begin together. */
export interface PerformScriptRow {
  id: number;
  /** Over the picture, so that whoever is drawn into it knows what it is about. */
  title: string;
  /** What the evening says of it. */
  told: string;
  /** Rows of `perform_behavior_db`. */
  behaviors: number[][];
  /** Path point at which the scene begins by itself, once in a life, and the distance from it on both axes in map units. */
  place?: string;
  range?: number;
  Condition?: string;
  /** Mood that the first time brings, as a rest or a feast, and 饱腹 from what is eaten there. */
  feelNum?: number;
  fullNum?: number;
}
export interface PerformBehaviorRow {
  id: number;
  /** Name of the actor on the map. */
  npcTag: string;
  cmdName: PerformCommand;
  /** Arguments by position: see `commands.ts`. */
  cmdContent: string[];
  /** Seconds of pause after the commands of the step. */
  duration: number;
}

/** A thing that lies in the world while a task needs it. */
export interface TrustSpecialItemRow {
  /** Id of the item. */
  id: number;
  /** Row of `plot_main_task_db`. */
  trustId: number;
}

declare module '@/cfg' {
  interface Tables {
    trust_special_item_db: TrustSpecialItemRow;
    perform_script_db: PerformScriptRow;
    perform_behavior_db: PerformBehaviorRow;
  }
}
