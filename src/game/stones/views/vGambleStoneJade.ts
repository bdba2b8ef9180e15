import { cfg } from '@/cfg';
import { assets } from '@/engine/assets';
import { Mask } from '@/engine/mask';
import type { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { GambleRawStoneRow } from '../rows';
import type prefab from './vGambleStoneJade.prefab';

const report = (error: Error | null): void => {
  if (error) console.log('vGambleStoneJade  loadres  error:', error);
};
const load = (sprite: Sprite, path: string): void => sprite.loadSpriteFrame(path, report);

/** The cut face of half a stone: with its jade, or grey all through. */
export class vGambleStoneJade extends view<typeof prefab>() {
  private box = { width: 0, height: 0 };

  override onResourceLoaded(): void {
    this.nodeMask.addComponent(Mask).stencil = this.spriteShape.node;
  }

  /** Sets the size into which the picture is fitted. */
  fillTargetSize(width: number, height: number): void {
    this.box = { width, height };
  }
  private fit({ stoneHoleBlackTex }: GambleRawStoneRow): void {
    const size = assets.pictureSize(stoneHoleBlackTex);
    if (size) this.scale = Math.min(this.box.width / size.width, this.box.height / size.height);
  }

  @requireResourceLoaded
  fillEmptyStone(stoneId: number): void {
    const kind = cfg.get_gamble_raw_stone_db(stoneId);
    if (!kind) return;
    this.spriteBlack.node.active = true;
    this.nodeMask.active = this.spriteCrack.node.active = false;
    this.spriteBlack.loadSpriteFrame(kind.stoneHoleBlackTex, (error) => (error ? report(error) : this.fit(kind)));
    load(this.spriteTop, kind.stoneHoleTex);
  }

  @requireResourceLoaded
  fillJade(uuid: number): void {
    const { mgrGambleStones } = game;
    this.scale = 0.1;
    const param = mgrGambleStones.getJadeByUid(uuid)?.param;
    const kind = cfg.get_gamble_raw_stone_db(param?.stoneId ?? 0);
    const picture = param && mgrGambleStones.getJadeDataByJadeTypeAndColor(param.jadeite_typeId, param.jadeite_colorId);
    if (!param || !kind || !picture) return;
    this.spriteBlack.node.active = false;
    this.nodeMask.active = true;
    this.spriteColor.node.opacity = 0;
    this.spriteShape.loadSpriteFrame(kind.stoneHoleBlackTex, (error) => {
      if (error) {
        report(error);
        return;
      }
      this.fit(kind);
      this.spriteColor.node.opacity = 255;
    });
    load(this.spriteColor, param.jadeite_bHaveCotton ? picture.cottonTex : picture.colorTex);
    load(this.spriteTop, kind.stoneHoleTex);
    const crack = cfg.get_gamble_jade_effect_db(param.jadeite_crackId)?.icon;
    this.spriteCrack.node.active = Boolean(crack);
    if (!crack) return;
    load(this.spriteCrack, crack);
    const place = kind.jadeCrackPoses.find(([id]) => id === param.jadeite_crackId);
    if (!place) return;
    const [, x, y, scale] = place;
    this.spriteCrack.node.setPosition(x, y);
    this.spriteCrack.node.scale = scale;
  }
}
