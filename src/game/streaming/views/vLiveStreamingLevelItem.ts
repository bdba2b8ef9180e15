import { cfg } from '@/cfg';
import { color, hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { LEVEL_REWARD_STATE, type LevelRewardState } from '../mgrLiveStreaming';
import type prefab from './vLiveStreamingLevelItem.prefab';

const LOCKED = 0x9a9aa6;
/** Colour of a level's number, by the state of its reward. */
export const levelColors: Record<LevelRewardState, number> = { 1: color.ink2, 2: color.ink2, 3: hex('#e07f24'), 4: color.leafDark };

/** The reward for a fan level. */
export class vLiveStreamingLevelItem extends view<typeof prefab, { fOnObtain?(level: number): void }>() {
  level = 0;

  @requireResourceLoaded
  fillData(rowId: number, anchorId: number): void {
    const { level, name, desc, icon } = cfg.get_live_streaming_anchor_fans_db(rowId)!;
    const state = game.mgrLiveStreaming.getObtainRewardState(anchorId, level);
    const { lock, unlockNow, canObtain, reward } = LEVEL_REWARD_STATE;
    this.level = level;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.spriteIcon.node.color = state === lock || state === unlockNow ? LOCKED : color.white;
    this.labelName.string = name;
    this.labelDesc.string = desc;
    this.labelLevel.string = `Lv ${level}`;
    this.labelLevel.node.color = levelColors[state];
    this.nodeLock.active = state === lock;
    this.labelUnlcokAtOnce.active = state === unlockNow;
    this.nodeObtain.active = state === canObtain;
    this.labelUnlcok.active = state === reward;
  }
  onTouchButtonObtain(): void {
    this.context.fOnObtain?.(this.level);
  }
}
