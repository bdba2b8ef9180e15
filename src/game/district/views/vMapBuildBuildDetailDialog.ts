import { cfg } from '@/cfg';
import { PAGE } from '@/world/building/BuildScene';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { percent, worthOf } from '../build/neighbourhood';
import type { BuildMapBuildRow } from '../rows';
import type prefab from './vMapBuildBuildDetailDialog.prefab';
import type { vMapBuildLevelItem } from './vMapBuildLevelItem';

/** Shows the levels of a shop and its good neighbours, or the effect of an ornament. */
export class vMapBuildBuildDetailDialog extends dialog<typeof prefab, { type: number; itemId: number }>() {
  override onResourceLoaded(): void {
    const { type, itemId } = this.context;
    this.listLevels.setCells('vMapBuildLevelItem', (cell: vMapBuildLevelItem, [picture, title, worth, cost]: Level) =>
      cell.fillData(picture, title, worth, cost),
    );
    if (type === PAGE.build) this.tellShop(itemId);
    else this.tellOrnament(itemId);
  }
  private tellShop(buildId: number): void {
    const levels: BuildMapBuildRow[] = [];
    for (let lv = 1; ; lv++) {
      const row = game.mgrMapBuild.getBuildDbData(buildId, lv);
      if (!row) break;
      levels.push(row);
    }
    const first = levels[0]!;
    this.labelTitle.string = first.name;
    this.labelDesc.string = first.description;
    this.listLevels.setDatas(levels.map(({ texture, lv, prosperous, costCoin }): Level => [texture, `Lv.${lv}`, `繁荣 +${prosperous}`, costCoin]));
    const partners = first.paire.map((id) => game.mgrMapBuild.getBuildDbData(id)!.name);
    this.labelLinks.string = [`最合得来：${partners.join('、')}`, ...first.linkID.map(linkText)].join('　');
  }
  private tellOrnament(decorateId: number): void {
    const row = game.mgrMapBuild.getDecorateDbData(decorateId)!;
    this.labelTitle.string = row.name;
    this.labelDesc.string = row.des;
    this.listLevels.setDatas([[row.icon, row.name, `繁荣 +${row.prosperous}`, 0] satisfies Level]);
    this.labelLinks.string = row.linkID ? linkText(row.linkID) : '';
  }
}
type Level = readonly [picture: string, title: string, worth: string, cost: number];

const linkText = (id: number): string => `${cfg.get_build_map_link_db(id)!.name} ${percent(worthOf(id))}`;
