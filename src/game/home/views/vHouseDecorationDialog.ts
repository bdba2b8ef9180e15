import { cfg } from '@/cfg';
import { mother, sister } from '@/world/home/family';
import { HomeEditor } from '@/world/home/HomeEditor';
import type { HomeStore } from '@/world/home/HomeRecord';
import { isOut } from '@/world/home/HouseBrowsingRole';
import { FURNITURE_USE_TYPE, type FurnitureRow } from '@/world/home/rows';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { liveTypeOf } from '../liveTypeOf';

const lines = {
  opened: ['沉的叫你爸，轻的叫我。', '先摆床，别的都好说。', '墙别碰，刚刷的。'],
  placed: ['往左一点……算了，就这儿吧。', '挺好，像个家了。', '嗯，扫地也扫得着。', '这儿有太阳，好。'],
  refused: ['进不去的，别硬塞。', '它占地方，你看着点。', '再找找，屋子没那么小。'],
} as const;
/** What the player says when alone at home. */
const alone = {
  opened: ['自己的家，想怎么摆怎么摆。'],
  placed: ['就这儿。谁来了都说好看。', '搬得动，就是喘。'],
  refused: ['不行，腿还在外面。'],
} as const;

/** Placed pieces between two remarks of the little sister. */
const PIECES_PER_REMARK = 4;
const hers = ['嗯……还是刚才那儿好。', '我量过了，偏了一指头。', '爸的脸都红了，就放这儿吧。', '哥，它刚才在左边的时候也不错。'];

/** Furnishes one of the player's houses. */
export class vHouseDecorationDialog extends HomeEditor {
  /** The floor of the villa; 0 for other houses. */
  villaFloor = 0;
  protected override readonly store: HomeStore = game.mgrHouseDecoration;

  override onResourceLoaded(): void {
    const { houseId = 1, villaFloor = 1 } = this.context;
    if (cfg.get_house_db(houseId)?.type === house_type.villa) this.villaFloor = villaFloor;
    this.buttonChangeFloor.node.active = this.villaFloor !== 0;
    super.onResourceLoaded();
  }
  protected override get liveType(): number {
    return liveTypeOf(this.houseId);
  }
  protected override get prefab(): string {
    const { prefab, prefab2 } = cfg.get_house_db(this.houseId)!;
    return (this.villaFloor === 2 && prefab2) || prefab;
  }
  /** Pictures hang on walls, and everything else stands on the floor. */
  protected override mayStandIn(roomId: number, { type }: FurnitureRow): boolean {
    return (type === FURNITURE_USE_TYPE.onWall) === (this.roomInfo[roomId]?.bWall ?? false);
  }
  /** Kinds of furniture that were in the bag since the editor opened. Each keeps its place in the list, also when the last piece is used. */
  private readonly listed: number[] = [];
  protected override getFurnitureIds(): number[] {
    const waiting = game.mgrHouseDecoration.getCanUseFurnitureIds();
    this.listed.push(...waiting.filter((id) => !this.listed.includes(id)));
    return waiting.length > 0 ? this.listed : [];
  }

  onTouchButtonChangeFloor(): void {
    this.villaFloor = 3 - this.villaFloor;
    this.nodeOperation.active = false;
    this.buildUi();
  }
  override onTouchButtonClose(): void {
    if (this.bClosing) return;
    const { houseId, villaFloor } = this;
    this.closeDialog(true);
    if (this.context.bFromHome) game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId, ...(villaFloor && { villaFloor }) });
  }

  private moved = 0;
  protected override comment(about: keyof typeof lines, why?: string): void {
    const { mgrHouseBuy, mgrHouseDecoration } = game;
    const bLivesHere = mgrHouseBuy.isFamilyIn(liveTypeOf(this.houseId));
    if (about === 'placed' && ++this.moved % PIECES_PER_REMARK === 0 && bLivesHere && mgrHouseBuy.isSisterComed() && !isOut(sister.hours())) {
      this.keeper.meet({ who: 'NPCSister', says: randomOne(hers)!, face: 'talk' });
      return;
    }
    const bFamily = bLivesHere && !isOut(mother.hours());
    const missing = mgrHouseDecoration.countBedsMissingIn(this.houseId);
    // The mother counts the missing beds at the beginning and with each placed bed, but not with every chair.
    const bCounts = bFamily && missing > 0 && (about === 'opened' || (about === 'placed' && this.curFurnitureNode?.bBed));
    const says =
      why ??
      (bCounts ? `${this.villaFloor === 2 ? '楼下' : ''}床还差${'一两三四'[missing - 1]}张呢！` : randomOne((bFamily ? lines : alone)[about])!);
    this.keeper.meet({ who: bFamily ? 'NPCMother' : 'role', says, face: about === 'refused' ? 'sad' : 'talk' });
  }
}
