/*
 * Lists the developers' entries as buttons and carries out the touched one. An entry with `bFunc`
 * names a member of this scene, which `open` calls; any other names a scene, which `enter` warps
 * to. As tools are found by name, those from the tools module are held as fields here. `enter`
 * also puts a button on the UI root that leads back to this page.
 */
import { plainButton } from '@/kit/words';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { scene } from '@/zvframework/view/view';
import * as tools from '../tools';
import type { vDevTestItem } from './vDevTestItem';
import type prefab from './vDevTestScene.prefab';

export interface DevEntry {
  says: string;
  /** Name of a scene, or with `bFunc` that of a method of this scene. */
  name: string;
  context?: { bFunc?: boolean };
}
/**
 * `keyof` lets the compiler check the name, so a tool needs a field or method in the scene before
 * it can get an entry.
 */
const tool = (says: string, name: keyof vDevTestScene): DevEntry => ({ says, name, context: { bFunc: true } });
const entries: readonly DevEntry[] = [
  { says: '声音', name: 'TestSound' },
  { says: '粒子', name: 'TestParticle' },
  { says: '骨骼动画', name: 'TestSpine' },
  { says: '小动画', name: 'TestAnimNode' },
  { says: '绘制次数', name: 'TestDrawcall' },
  { says: '地图编辑器', name: 'mapEditor' },
  tool('地图预处理', 'pretreatMap'),
  tool('地图预处理（只存建筑）', 'pretreatMapOnlyBuilding'),
  tool('存档耗时', 'measureRecord'),
  tool('存档大小（控制台）', 'checkRecord'),
  tool('寻路多边形耗时', 'testFindPolygonEfficiency'),
  tool('残局耗时', 'doudizhuAllUseTime'),
  tool('恋爱阶段', 'setLoveStage'),
  tool('活动材料', 'func717Add'),
  tool('排行分数', 'setRankScore'),
  tool('建设事件材料', 'addMapEventNeedItems'),
  tool('转盘碎片', 'getTurntableFragment'),
];

const HERE = 'vDevTestScene';

/** The developers' page: tools, and scenes that show figures, sounds and effects. */
export class vDevTestScene extends scene<typeof prefab>() {
  /** How often `measureRecord` saves a part of the record; each call takes the next number. */
  readonly countArr = [1, 2, 3, 4, 5];
  curCountIdx = 0;

  readonly testWriteStringify = tools.testWriteStringify;
  readonly testCompress = tools.testCompress;
  readonly testBase64 = tools.testBase64;
  readonly testWriteCompressBase64 = tools.testWriteCompressBase64;
  readonly checkRecord = tools.checkRecord;
  readonly testFindPolygonEfficiency = tools.testFindPolygonEfficiency;
  readonly doudizhuAllUseTime = tools.doudizhuAllUseTime;
  readonly setLoveStage = tools.setLoveStage;
  readonly func717Add = tools.func717Add;
  readonly setRankScore = tools.setRankScore;
  readonly addMapEventNeedItems = tools.addMapEventNeedItems;
  readonly getTurntableFragment = tools.getTurntableFragment;

  override onResourceLoaded(): void {
    this.scrollViewList
      .setCells('vDevTestItem', (item: vDevTestItem, entry: DevEntry) => item.fillData(entry, () => this.open(entry)))
      .setDatas(entries);
  }
  onTouchButtonBack(): void {
    game.mgrDirector.warpSceneWithEffect('vHubScene');
  }

  measureRecord(): void {
    // The count is read and the index moved on before the picker opens, so a call without a choice
    // uses up its number as well. After 5 comes 1 again.
    const count = this.countArr[this.curCountIdx]!;
    this.curCountIdx = (this.curCountIdx + 1) % this.countArr.length;
    tools.pickPart((key) => {
      // The four steps run one after another on the same part with the same count, so their times
      // can be compared.
      for (const test of [this.testWriteStringify, this.testCompress, this.testBase64, this.testWriteCompressBase64]) test(key, count);
    });
  }
  pretreatMap(): void {
    this.enter('mapEditor', { bHandleAngle: true });
  }
  pretreatMapOnlyBuilding(): void {
    this.enter('mapEditor', { bHandleAngle: false });
  }

  private open({ name, context }: DevEntry): void {
    // The member is called on `this`, so that methods such as `pretreatMap` can reach `enter`.
    if (context?.bFunc) (this[name as keyof this] as () => void)();
    else this.enter(name);
  }
  private enter(name: string, context: Record<string, unknown> = {}): void {
    const back = plainButton('buttonBack', '返回').build();
    game.mgrDirector.warpSceneWithEffect(name, context);
    back.setPosition(-440, 250);
    // The button belongs to the UI root and not to the entered scene, so that scene needs no way
    // back of its own.
    game.mgrDirector.getUIRoot().addChild(back, 1000);
    registerTouchHandler(back, () => {
      // The button is not part of the scene being left, so it is removed by hand; otherwise it
      // would stay over this page.
      back.destroy();
      game.mgrDirector.warpSceneWithEffect(HERE);
    });
  }
}
