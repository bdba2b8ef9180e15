import type { Touch } from '@/engine/touch';
import { plainButton } from '@/kit/words';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { scene } from '@/zvframework/view/view';
import * as tools from '../tools';
import type { vDevTestItem } from './vDevTestItem';
import type prefab from './vDevTestScene.prefab';

export interface DevEntry {
  says: string;
  /** A tool, or the scene of that name. */
  run: (() => void) | string;
  context?: Record<string, unknown>;
}
const entries: readonly DevEntry[] = [
  { says: '声音', run: 'TestSound' },
  { says: '粒子', run: 'TestParticle' },
  { says: '骨骼动画', run: 'TestSpine' },
  { says: '小动画', run: 'TestAnimNode' },
  { says: '绘制次数', run: 'TestDrawcall' },
  { says: '地图编辑器', run: 'mapEditor' },
  { says: '地图预处理', run: 'mapEditor', context: { bHandleAngle: true } },
  { says: '地图预处理（只存建筑）', run: 'mapEditor', context: { bHandleAngle: false } },
  { says: '存档耗时', run: tools.measureRecord },
  { says: '存档大小（控制台）', run: tools.checkRecord },
  { says: '寻路多边形耗时', run: tools.testFindPolygonEfficiency },
  { says: '残局耗时', run: tools.doudizhuAllUseTime },
  { says: '恋爱阶段', run: tools.setLoveStage },
  { says: '活动材料', run: tools.func717Add },
  { says: '排行分数', run: tools.setRankScore },
  { says: '建设事件材料', run: tools.addMapEventNeedItems },
  { says: '转盘碎片', run: tools.getTurntableFragment },
];

const HERE = 'vDevTestScene';

/** The developers' own page: tools, and scenes in which to look at things. */
export class vDevTestScene extends scene<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.scrollViewList
      .setCells('vDevTestItem', (item: vDevTestItem, entry: DevEntry) => item.fillData(entry, () => this.open(entry)))
      .setDatas(entries);
  }
  onTouchButtonBack(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.warpSceneWithEffect('vHubScene');
  }

  private open({ run, context }: DevEntry): void {
    if (typeof run === 'function') {
      run();
      return;
    }
    const back = plainButton('buttonBack', '返回').build();
    game.mgrDirector.warpSceneWithEffect(run, { ...context });
    back.setPosition(-440, 250);
    game.mgrDirector.getUIRoot().addChild(back, 1000);
    registerTouchHandler(back, (touch) => {
      if (!touch.isClick()) return;
      back.destroy();
      game.mgrDirector.warpSceneWithEffect(HERE);
    });
  }
}
