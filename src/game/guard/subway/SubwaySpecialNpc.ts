import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { SUBWAY_LINE_TYPE, type SubwayLineType, type SubwaySpecialNpcType } from '../mgrSubway';
import type { SubwayCheckNpcRow, SubwayCheckNpcSpecialTypeRow } from '../subwayRows';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';
import { SubwayCheckNpcBase } from './SubwayCheckNpcBase';

const ST_INIT = 1;
const ST_MOVE_TO_DOOR = 2;
const ST_LEAVE = 3;
const ST_BACK = 4;

/** A passenger with special behaviour. The guard can search them once, and is praised or blamed when they leave. */
export abstract class SubwaySpecialNpc extends SubwayCheckNpcBase {
  protected readonly type: SubwayCheckNpcSpecialTypeRow;

  constructor(
    id: string,
    panel: vSubwayCheckDialog,
    layer: Node,
    type: SubwaySpecialNpcType,
    protected readonly line: SubwayLineType,
  ) {
    super(id, panel, layer);
    this.type = cfg.get_subway_check_npc_special_type_db(type)!;
    game.mgrTip.showMsgTip(this.type.tipDesc);
    this.rgWalking();
    this.rgLeg(ST_INIT, () => {
      this.position = panel.getStartPos(line);
      this.equip();
      this.FSM.setNextState(ST_MOVE_TO_DOOR);
    });
    this.rgLeg(ST_MOVE_TO_DOOR, () =>
      this.goTo(panel.getDoorPos(line), () => {
        this.bCanChat = true;
        this.arrive();
      }),
    );
    this.rgLeg(ST_LEAVE, () =>
      this.goAlong(this.leaveBy(false), () => {
        if (!this.isValid) return;
        this.conclude();
        this.destroy();
      }),
    );
    this.rgLeg(ST_BACK, () =>
      this.goAlong([panel.getBackCenterPos(), panel.getStartPos(SUBWAY_LINE_TYPE.abnormal)], () => {
        if (!this.isValid) return;
        panel.addDealNpcCount();
        this.destroy();
      }),
    );
    this.FSM.setNextState(ST_INIT);
  }

  /** The row of the ordinary passenger whose figure is used. */
  protected get row(): SubwayCheckNpcRow | undefined {
    return cfg.get_subway_check_npc_db(this.npcId);
  }
  protected moveAnim(): string {
    return this.row?.moveAnim ?? 'walk';
  }
  /** Adds what the passenger brings along, such as a pet. */
  protected equip(): void {}
  /** Called when the passenger reaches the metal detector. */
  protected arrive(): void {
    this.walkOn();
  }
  protected walkOn(): void {
    this.FSM.setNextState(ST_LEAVE);
  }
  protected turnBack(): void {
    this.FSM.setNextState(ST_BACK);
  }

  protected abstract readonly firstStory: number | undefined;
  protected abstract check(): void;
  /** Gives the reward or the complaint when the passenger leaves. */
  protected abstract conclude(): void;

  protected ask(): void {
    this.question(this.firstStory, () => {
      this.bCanChat = false;
      this.check();
    });
  }
  /** Searches the passenger, who answers with a story. `searched` is called after it. */
  protected search(storyId: number | undefined, searched?: () => void): void {
    this.tell(storyId, () => {
      this.bChecked = true;
      searched?.();
    });
  }
  /** Registers a stop of some seconds with a remark, after which the passenger goes on. */
  protected rgStop(state: number, says: string, seconds: number): void {
    let stood = 0;
    this.FSM.rgState(
      state,
      () => {
        this.play('idle02');
        this.showDialogue(says, seconds);
      },
      (dt) => {
        stood += dt;
        if (stood > seconds) this.walkOn();
      },
      null,
    );
  }
  protected fine(says: string): void {
    this.panel.complain(says, this.spineId);
  }
  protected reward(says: string): void {
    this.panel.praise(says, this.spineId);
  }
}
