/** Commands for an actor. */
export type PerformCommand = '设置位置' | '移动位置' | '播放气泡' | '播放动作' | '播放表情' | '生成物品' | '生成特效' | '捡起物品' | '人物渐隐';

/** A scene in the streets: steps that follow each other, each with commands that begin together. */
export interface PerformScriptRow {
  id: number;
  /** Shown over the scene, so that a player who is drawn into it knows what it is about. */
  title: string;
  /** Line about the scene in the evening account. */
  told: string;
  /** Rows of `perform_behavior_db`. */
  behaviors: number[][];
  /** `place`: path point near which the scene begins by itself, once in a life. `range`: largest distance from it on each axis, in map units. */
  place?: string;
  range?: number;
  Condition?: string;
  /** Points that the player gets the first time: mood for a rest or a feast, fullness for what they eat. */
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

/** An item that lies in the world while a task needs it. */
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
