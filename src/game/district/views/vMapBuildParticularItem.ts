/*
 * Fills one row of the list of links from the link's config row and the ids of the partner shops.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { MAP_BUILD_LINK as LINK } from '../rows';
import type prefab from './vMapBuildParticularItem.prefab';

const signed = (percent: number): string => `${percent > 0 ? '+' : ''}${percent}%`;

/** A link and its effect, marked if the shop has it. */
export class vMapBuildParticularItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(linkId: number, paire: readonly number[], bHeld: boolean): void {
    const { name, des, icon, flow, sellSpeed, price, param1, param2 } = cfg.get_build_map_link_db(linkId)!;
    const friends = paire.map((buildId) => game.mgrMapBuild.getBuildDbData(buildId)?.name).join('、');
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    // This link names its partner shops from paire, where the other links use the fixed text of
    // their row.
    this.labelDesc.string = linkId === LINK.id9999 ? `旁边有${friends}` : des;
    const effects = [
      [param1 ?? flow ?? param2, '客流'],
      [sellSpeed, '出货'],
      [price, '单价'],
    ] as const;
    // A missing or zero percentage is left out: flow 10, sellSpeed 0 and price -5 give "客流+10%
    // 单价-5%".
    this.labelEffect.string = effects.flatMap(([percent, what]) => (percent ? `${what}${signed(percent)}` : [])).join(' ');
    this.nodeHeld.active = bHeld;
  }
}
