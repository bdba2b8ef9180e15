/** What a command makes somebody do. */
export type PerformCommand = '设置位置' | '移动位置' | '播放气泡' | '播放动作' | '播放表情' | '生成物品' | '生成特效' | '捡起物品' | '人物渐隐';

/** A scene that is played in the streets: steps that follow each other, and in each the commands that begin together. */
export interface PerformScriptRow {
  id: number;
  /** Rows of `perform_behavior_db`. */
  behaviors: number[][];
  /** A scene with a place begins by itself, once in a life, when the player comes by: a path point, and map units from it on both axes. */
  place?: string;
  range?: number;
  Condition?: string;
}
export interface PerformBehaviorRow {
  id: number;
  /** The actor, by his name on the map. */
  npcTag: string;
  cmdName: PerformCommand;
  /** Read by position: see `commands.ts`. */
  cmdContent: string[];
  /** Seconds that the step lasts at least after all is done. */
  duration: number;
}

/** A thing that lies in the world while a task needs it. */
export interface TrustSpecialItemRow {
  /** The item. */
  id: number;
  /** A row of `plot_main_task_db`. */
  trustId: number;
}

declare module '@/cfg' {
  interface Tables {
    trust_special_item_db: TrustSpecialItemRow;
    perform_script_db: PerformScriptRow;
    perform_behavior_db: PerformBehaviorRow;
  }
}
