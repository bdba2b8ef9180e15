import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import type { Skeleton } from '@/engine/skeleton';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import type { EmoteRow } from './rows';
import { wear } from './wear';

const FACE = 'normal/putong';

/** The face that the son makes, wherever he is seen. In the sister's life there is none. */
export class mgrEmote extends GameManager {
  static override readonly RECORD_KEY = 'mgrEmote';
  /** The face when nothing special happens; it blinks. */
  static readonly curBqName = 'normal/fadai';
  /** Animations that bring faces of their own. */
  static readonly BQ_ANIMS =
    `ty_bk_idle ty_bk_walk ty_shimian ty_sleep ty_tf_idle ty_tf_walk fachuandan_beiju beilou_walk_02 beilou_idle_02 baoan_tf_walk baoan_tf_idle
baoan_sorry baoan_faint_02 baoan_faint_01`.split(/\s+/);
  private static record = { emoteId: 0 };
  /** A figure with all faces, loaded once and kept. */
  private static spine: Spine | null = null;

  static override onLoad(): void {
    mgrEmote.record = mgrEmote.read({ emoteId: 0 });
    mgrEmote.spine ??= game.mgrPool.get('spine', SPINE_DB_ID.kzhujue_biaoqing);
  }

  static setEmoteId(id: number): void {
    mgrEmote.record.emoteId = id;
    mgrEmote.save(mgrEmote.record);
    MsgHandler.sendMsg('MSG_ROLE_EMOTE_CHANGE');
  }
  static getCurEmoteId(): number {
    return mgrEmote.record.emoteId;
  }
  static getCurEmoteData(id = 0): EmoteRow | undefined {
    return cfg.get_emote_db(id || mgrEmote.record.emoteId || 1);
  }

  /** Puts the player's current face, or another one, on a figure. Cheap when it is there already. */
  static changeRoleEmote(skeleton: Skeleton, id = 0): void {
    if (!isSonsLife()) return;
    const name = mgrEmote.getCurEmoteData(id)?.attName ?? mgrEmote.curBqName;
    if (name === mgrEmote.curBqName || mgrEmote.BQ_ANIMS.includes(skeleton.animation)) {
      skeleton.restoreSlot(FACE);
      return;
    }
    if (!mgrEmote.spine?.isLoaded()) return;
    const face = mgrEmote.spine.skeleton.getAttachment('biaoqing', name);
    if (!face) console.warn('changeRoleBq att is null', name);
    else wear(skeleton, FACE, face);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrEmote: typeof mgrEmote;
  }
}
