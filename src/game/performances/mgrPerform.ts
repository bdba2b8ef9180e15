import { cfg } from '@/cfg';
import { Acting } from '@/world/actors/Acting';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { scene as playing } from '@/world/scene';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { listOf } from '@/zvframework/tools/shape';
import { CloseUp } from './CloseUp';
import { commands, type Props } from './commands';
import type { PerformBehaviorRow } from './rows';

interface Command {
  row: PerformBehaviorRow;
  executed: boolean;
}
interface Step {
  commands: Command[];
  /** Seconds of pause after all commands. */
  wait: number;
}
interface Scene {
  curPlayingScript: number;
  behaviorInfos: Step[];
  executingBehaviorInfo: Step | null;
  passTime: number;
  /** Names on the map of all actors in the script, including missing ones. */
  participants: string[];
  cast: Map<string, Acting>;
  props: Props;
  closeUp: CloseUp | null;
  scriptEndFunc?: () => void;
}

/** Scenes in which the player is the groom or the bride. */
const WEDDINGS = [2, 3, 4];
const SKIPPED = 19;
const OWNER = 'performance';

/** Scenes played by the people in the streets. A command that can't be done counts as done, so every scene ends. */
export class mgrPerform extends GameManager {
  static override readonly RECORD_KEY = 'mgrPerform';
  private static record = { playedScriptIds: [] as number[], lastDay: 0 };
  private static performers = new Map<string, Actor>();
  private static scene: Scene | null = null;
  /** Whether the player skipped the scene; true until its end. */
  static bClickedSkip = false;

  static override onLoad(): void {
    mgrPerform.record = mgrPerform.read({ playedScriptIds: listOf(0), lastDay: 0 });
    mgrPerform.performers = new Map();
    mgrPerform.scene = null;
    playing.cast = null;
    mgrPerform.bClickedSkip = false;
    lend(mgrPerform, () => mgrPerform.scene ?? {}, ['curPlayingScript', 'behaviorInfos', 'executingBehaviorInfo', 'passTime', 'participants']);
  }

  /** Removes props of a scene that was interrupted by closing the game. */
  static override onStart(): void {
    game.mgrGarbage.clearTemp();
  }

  // ——— actors

  /** Registers an actor. Of several with the same name the last one plays. */
  static registerPerform(actor: Actor): void {
    if (mgrPerform.performers.get(actor.name)?.destroyed === false) console.error(`${actor.name}已经注册过表演系统!`);
    mgrPerform.performers.set(actor.name, actor);
  }
  static get bPerforming(): boolean {
    return mgrPerform.scene !== null;
  }
  /** Whether a scene is playing, with this actor in it if a name is given. */
  static isPerforming(name?: string): boolean {
    return mgrPerform.bPerforming && (name === undefined || mgrPerform.scene!.cast.has(name));
  }

  /** Whether the present scene is a wedding. */
  static isWedding(): boolean {
    return WEDDINGS.includes(mgrPerform.scene?.curPlayingScript ?? 0);
  }

  static get title(): string {
    return cfg.get_perform_script_db(mgrPerform.scene?.curPlayingScript ?? 0)?.title ?? '';
  }

  // ——— scenes already played

  static isScriptPlayed(id: number): boolean {
    return mgrPerform.record.playedScriptIds.includes(id);
  }
  static recordScriptPlay(id: number): void {
    if (!id || mgrPerform.isScriptPlayed(id)) return;
    mgrPerform.record.playedScriptIds.push(id);
    mgrPerform.record.lastDay = game.mgrGameTimer.getCurDayIndex();
    mgrPerform.save(mgrPerform.record);
  }
  /** Whether the player has seen a scene today; there is only one a day. */
  static isSeenToday(): boolean {
    return mgrPerform.record.lastDay === game.mgrGameTimer.getCurDayIndex();
  }

  /** Returns what the evening account says about today's scene, '' without one. */
  static tellToday(): string {
    const last = mgrPerform.isSeenToday() ? mgrPerform.record.playedScriptIds.at(-1) : 0;
    return cfg.get_perform_script_db(last ?? 0)?.told ?? '';
  }

  // ——— scene

  static playScript(id: number, end?: () => void): void {
    if (mgrPerform.scene) {
      game.mgrTip.showMsgTip(`正在表演剧本${mgrPerform.scene.curPlayingScript}!`);
      return;
    }
    if (WEDDINGS.includes(id)) mgrPerform.dress(game.mgrGame.getWeddingDressType() === 1 ? 'normal001' : 'normal002');
    GameController.ins?.role?.listen();
    game.mgrPlayerState.lend();
    const script = cfg.get_perform_script_db(id);
    if (!script) console.error('there is no scene', id);
    const behaviorInfos = (script?.behaviors ?? []).map((ids) => mgrPerform.readStep(id, ids));
    const participants = [...new Set(behaviorInfos.flatMap((step) => step.commands.map(({ row }) => row.npcTag)))];
    const cast = new Map(participants.flatMap((tag) => mgrPerform.performers.get(tag) ?? []).map((actor) => [actor.name, new Acting(actor)]));
    mgrPerform.scene = {
      curPlayingScript: id,
      behaviorInfos,
      executingBehaviorInfo: null,
      passTime: 0,
      participants,
      cast,
      props: new Map(),
      closeUp: GameController.ins?.role ? new CloseUp(GameController.ins.role) : null,
      ...(end && { scriptEndFunc: end }),
    };
    playing.cast = cast;
    game.mgrGame.setVehicleNoneTag(OWNER, true);
  }
  private static readStep(id: number, ids: readonly number[]): Step {
    const rows = ids.flatMap((behavior) => {
      const row = cfg.get_perform_behavior_db(behavior);
      if (!row) console.error(`不存在行为id${behavior},剧本id${id}`);
      return row ?? [];
    });
    return { commands: rows.map((row) => ({ row, executed: false })), wait: Math.max(0, ...rows.map(({ duration }) => duration)) };
  }
  private static dress(skin: string): void {
    game.mgrGame.setTempSkin(skin, OWNER);
    GameController.ins?.role?.updateLazy();
  }

  /** Called in each frame of the town, so a scene pauses while another screen covers the town. */
  static updatePerforming(dt: number): void {
    const { scene } = mgrPerform;
    if (!scene) return;
    if (!mgrPerform.bClickedSkip) for (const acting of scene.cast.values()) acting.update(dt);
    scene.closeUp?.follow(scene.cast.values(), dt);
    if (scene.executingBehaviorInfo?.commands.some(({ executed }) => !executed)) return;
    scene.passTime += dt;
    if (scene.passTime < (scene.executingBehaviorInfo?.wait ?? 0)) return;
    scene.passTime = 0;
    scene.executingBehaviorInfo = scene.behaviorInfos.find((step) => step.commands.some(({ executed }) => !executed)) ?? null;
    if (scene.executingBehaviorInfo) for (const command of scene.executingBehaviorInfo.commands) mgrPerform.onMsgPlayPerformBehavior(scene, command);
    else mgrPerform.finish(scene);
  }
  private static onMsgPlayPerformBehavior({ cast, props }: Scene, command: Command): void {
    const { npcTag, cmdName, cmdContent, id } = command.row;
    const done = () => {
      command.executed = true;
    };
    try {
      const acting = cast.get(npcTag);
      if (!acting) throw new Error(`${npcTag} is not in town`);
      if (commands[cmdName](acting, cmdContent, props, done) !== 'later') done();
      if (cmdName === '播放气泡') for (const other of cast.values()) other.lookAt(acting.actor);
    } catch (error) {
      console.error(`perform_behavior_db ${id} was left out:`, error);
      done();
    }
  }

  private static finish({ curPlayingScript: id, cast, scriptEndFunc: end, closeUp }: Scene): void {
    mgrPerform.scene = null;
    playing.cast = null;
    mgrPerform.bClickedSkip = false;
    const { role, brother } = GameController.ins ?? {};
    for (const acting of cast.values()) acting.end(acting.actor === role || acting.actor === brother);
    closeUp?.end();
    role?.savePlace();
    mgrPerform.dress('');
    game.mgrPlayerState.takeBack();
    game.mgrGame.setVehicleNoneTag(OWNER, false);
    game.mgrGarbage.clearTemp();
    if (!mgrPerform.isScriptPlayed(id)) {
      const { feelNum = 0, fullNum = 0 } = cfg.get_perform_script_db(id) ?? {};
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feelNum);
      game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, fullNum);
    }
    mgrPerform.recordScriptPlay(id);
    game.mgrTask.commitData('MSG_FINISH_PERFORM', id);
    MsgHandler.sendMsg('MSG_PERFORM_OVER');
    console.log('剧本结束!');
    end?.();
  }

  /** Shows the next line after a tap. Actors who are walking arrive first. */
  static goOn(): void {
    if (mgrPerform.scene) mgrPerform.scene.passTime = Number.POSITIVE_INFINITY;
  }
  /** Ends the scene at once, when the town closes. */
  static breakOff(): void {
    if (mgrPerform.scene) mgrPerform.finish(mgrPerform.scene);
  }
  /** Skips the rest of the scene behind a dark screen. */
  static skipPerform(): void {
    const { scene } = mgrPerform;
    if (!scene || mgrPerform.bClickedSkip) return;
    mgrPerform.bClickedSkip = true;
    game.mgrDirector.openDialog('vBlackDescDialog', { blackId: SKIPPED, bPerformSkip: true });
    for (const command of scene.behaviorInfos.flatMap(({ commands }) => commands)) {
      // A change of the player's emote still takes place.
      if (!command.executed && command.row.cmdName === '播放表情') mgrPerform.onMsgPlayPerformBehavior(scene, command);
      command.executed = true;
    }
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrPerform: typeof mgrPerform;
  }
}
