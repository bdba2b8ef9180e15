import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import { Fireworks } from '../fireworks/Fireworks';
import type { v2024YearWuTai } from '../views/v2024YearWuTai';
import type { Crowd, Year2024GalaBehaviorRow } from './rows';
import type { year2024Performer } from './year2024Performer';

/** A command of the script, for a performer or for the stage. */
export interface Behavior {
  behaviorData: Year2024GalaBehaviorRow;
  executed: boolean;
}
/** Behaviours that begin together. */
export interface BehaviorGroup {
  behaviors: Behavior[];
  /** Seconds of pause after the last behaviour of the group. */
  duration: number;
}

/** Sounds of the audience. */
const HEARD: Partial<Record<Crowd, SoundId>> = { clap: SOUND.galaClap, laugh: SOUND.galaLaugh, wow: SOUND.galaWow };

/** Plays a script on the stage, group after group. A command that can't be carried out counts as done, so that every show ends. */
export class Show extends Fireworks {
  /** The stage. */
  static nodeWuTai: v2024YearWuTai | null = null;
  static performers: year2024Performer[] = [];
  static bPerforming = false;
  /** The script that plays now; 0 for none. */
  static curPlayingScript = 0;
  static behaviorInfos: BehaviorGroup[] = [];
  static executingBehaviorInfo: BehaviorGroup | null = null;
  /** Seconds since the last group was done, and the pause after it. */
  static passTime = 0;
  static lastBehaviorDuration = 0;
  /** Answers of the player, 0–2, by the id of the behaviour that asked. */
  static hudongInfo: Record<number, number> = {};
  /** The present reaction of the audience, and words that someone in the audience calls. Each reaction is a new object. */
  static crowd: { mood?: Crowd; calls?: string } = {};
  /** Whether the player is in front of the stage. */
  static bInAreaGala = false;

  static override onLoad(): void {
    super.onLoad();
    Object.assign(this, {
      nodeWuTai: null,
      performers: [],
      bPerforming: false,
      curPlayingScript: 0,
      behaviorInfos: [],
      executingBehaviorInfo: null,
      passTime: 0,
      lastBehaviorDuration: 0,
      hudongInfo: {},
      crowd: {},
      bInAreaGala: false,
    });
  }
  static isPerforming(): boolean {
    return game.mgrNewYear2024.bPerforming;
  }

  static playScript(scriptId: number): void {
    const { mgrNewYear2024: feast, mgrTip } = game;
    if (feast.bPerforming) {
      mgrTip.showMsgTip(`正在表演剧本${feast.curPlayingScript}!`);
      return;
    }
    const script = cfg.get_year2024_gala_script_db(scriptId);
    if (!script || script.behaviors.length === 0) {
      console.error(`there is nothing to play in the script ${scriptId}`);
      return;
    }
    const behaviorInfos = script.behaviors.map((ids): BehaviorGroup => {
      const rows = ids.flatMap((id) => {
        const row = cfg.get_year2024_gala_behavior_db(id);
        if (!row) console.error(`不存在行为id${id},剧本id${scriptId}`);
        return row ?? [];
      });
      return {
        behaviors: rows.map((row) => ({ behaviorData: { ...row }, executed: false })),
        duration: Math.max(0, ...rows.map(({ duration }) => duration)),
      };
    });
    Object.assign(feast, { hudongInfo: {}, bPerforming: true, behaviorInfos, executingBehaviorInfo: null, curPlayingScript: scriptId, crowd: {} });
    feast.nodeWuTai?.prepare(script.props ?? []);
    feast.nodeWuTai?.generatePerformers();
  }
  static registerPerform(performer: year2024Performer): void {
    game.mgrNewYear2024.performers.push(performer);
  }
  /** Ends the show, even in the middle. The stage is cleared and the curtain closed. */
  static endPerformance(): void {
    const { mgrNewYear2024: feast } = game;
    for (const performer of feast.performers) if (performer.isValid) performer.destroy();
    Object.assign(feast, {
      performers: [],
      bPerforming: false,
      curPlayingScript: 0,
      behaviorInfos: [],
      executingBehaviorInfo: null,
      passTime: 0,
      lastBehaviorDuration: 0,
      crowd: {},
    });
    if (feast.nodeWuTai?.isValid) feast.nodeWuTai.clear();
  }

  /** Called each frame in which no dialog is open. */
  static updatePerforming(dt: number): void {
    const { mgrNewYear2024: feast, mgrTip } = game;
    if (!feast.bPerforming || feast.behaviorInfos.length === 0) return;
    if (!feast.nodeWuTai?.isValid) {
      feast.endPerformance();
      return;
    }
    feast.nodeWuTai.tryUpdate(dt);
    for (const performer of feast.performers) performer.tryUpate(dt);
    if (feast.executingBehaviorInfo?.behaviors.some(({ executed }) => !executed)) return;
    feast.passTime += dt;
    if (feast.passTime < feast.lastBehaviorDuration) return;
    const next = feast.behaviorInfos.find(({ behaviors }) => behaviors.some(({ executed }) => !executed));
    if (next) {
      Object.assign(feast, { executingBehaviorInfo: next, lastBehaviorDuration: next.duration, passTime: 0 });
      for (const behavior of next.behaviors) feast.distributeMessage(behavior);
      return;
    }
    console.log('剧本结束!');
    if (feast.bInAreaGala) {
      mgrTip.showMsgTip('庆典节目已结束!');
      game.mgrTask.commitData('MSG_YEAR_WATCH_GALA', 1);
    }
    feast.showIsOver();
    feast.endPerformance();
  }

  static distributeMessage(behavior: Behavior): void {
    const { mgrNewYear2024: feast } = game;
    const { id, performerId, cmdName, crowd: mood, calls } = behavior.behaviorData;
    if (mood || calls) feast.crowd = { ...(mood && { mood }), ...(calls && { calls }) };
    const sound = mood && HEARD[mood];
    if (sound && feast.bInAreaGala) game.mgrSound.play(sound);
    const stage = feast.nodeWuTai!;
    const taken = performerId
      ? feast.performers.filter((performer) => feast.onMsgPlayPerformBehavior(performer, behavior)).length > 0
      : stage.startBehavior(behavior);
    if (taken) return;
    console.error(`nobody can do ${cmdName} of the behaviour ${id}`);
    behavior.executed = true;
  }
  /** Returns whether the command was for this performer and could be carried out. */
  static onMsgPlayPerformBehavior(performer: year2024Performer, behavior: Behavior): boolean {
    if (performer.performerId !== behavior.behaviorData.performerId) return false;
    const { executingBehavior: last } = performer;
    if (last && !last.executed) console.log(`${performer.performerId}的命令还在执行中,却收到了新的命令!命令id:${behavior.behaviorData.id}`);
    return performer.startBehavior(behavior);
  }

  static setHudongInfo(behaviorId: number, index: number): void {
    game.mgrNewYear2024.hudongInfo[behaviorId] = index;
  }
  /** Returns the number of the player's answer, 0–2; −1 without one. */
  static getHudongReplyIdx(behaviorId: number | string): number {
    return game.mgrNewYear2024.hudongInfo[Number(behaviorId)] ?? -1;
  }
}
