import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture, skin, words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import type { SteelWorkshopController } from './SteelWorkshopController';

const FULL = 'Zint_star_once_01_1';
/** The place before the mould where a worker takes it. */
const TAKE = -14;
/** Where a worker waits, on each side of the hall: in front of its two moulds and between them, so that the stars stay visible. */
const TRANSFER = { x: 180, y: -258 } as const;
/** Where a worker unloads, at each end of the lorry. */
const OUT = { x: 116, y: -262 } as const;
/** Width of the stream out of hotter furnaces, as a part of the usual one. */
const HOTTER = 1.7;
/** Height by which the steel rises. */
const RISE = 10;
/** Filling up to which the steel fades in. */
const FAINT = 0.05;
const SPARKS = 0.12;
/** Height of the surface onto which the steel pours. */
const SURFACE = 42;

/** The picture of a mould with its steel and stars, standing or carried. */
export function mouldNode(level: number) {
  const node = new Node().setContentSize(124, 50);
  const part = (path: string, y: number): Node => node.addChild(picture(`game/steelworks/${path}`).setPosition(0, y));
  part('mould', 25);
  const hotMetal = part('hotMetal', 25);
  const blackMetal = part('blackMetal', 25);
  const stars = node.addChild(new Node('stars'));
  for (let i = 0; i < level; i++) stars.addChild(picture('icon/star', { width: 18, height: 18 })).setPosition((i - (level - 1) / 2) * 20, 8);
  return { node, hotMetal, blackMetal };
}

/** A place with a mould, below an opening of the pipes. */
export class ComSteelTemplate extends Component {
  exportId = 0;
  level = 1;
  curSpeed = 0;
  curMadeSteel = 0;
  makeNeedSteel = 1;
  private bPlayEff = false;
  private controller!: SteelWorkshopController;
  private nodeTemplate!: ReturnType<typeof mouldNode>;
  private bar!: Node;
  private price!: Label;
  private pour!: Node;
  private speedChange!: { up: Node; down: Node };
  private sinceSpark = 0;

  /** `spout`: height of the opening above the place. */
  open(exportId: number, spout: number, controller: SteelWorkshopController): void {
    this.exportId = exportId;
    this.controller = controller;
    this.makeNeedSteel = cfg.get_steel_workshop_template_db(exportId)!.makeNeedSteel;
    const { node } = this;
    node.zIndex = Math.round(-node.y);
    node.addChild(picture('game/steelworks/place').setPosition(0, 4));
    this.pour = node.addChild(picture('game/steelworks/pour', { width: 16, height: spout - SURFACE }), 2);
    this.pour.setPosition(0, (spout + SURFACE) / 2);
    this.pour.active = false;
    const arrow = (which: string): Node => {
      const sign = node.addChild(picture(`game/steelworks/${which}`), 3);
      sign.active = false;
      return sign;
    };
    const price = words('', 'note', { color: color.sun, outline: { color: color.ink, width: 5 } });
    node.addChild(price.node, 1).setPosition(0, -12);
    this.price = price.label;
    this.speedChange = { up: arrow('faster'), down: arrow('slower') };
    this.putEmpty();
  }
  private putEmpty(): void {
    this.nodeTemplate?.node.destroy();
    this.level = randomOne(Object.values(cfg.get_steel_workshop_template_level_db_map()))!.id;
    this.nodeTemplate = mouldNode(this.level);
    this.price.string = `${this.controller.worthOf(this.level)}块`;
    this.price.node.active = true;
    this.curMadeSteel = 0;
    this.bPlayEff = false;
    this.node.addChild(this.nodeTemplate.node, 1);
    this.bar = skin('fill', 88, 7);
    this.bar.color = 0xff8a2e;
    this.bar.setAnchorPoint(0, 0.5);
    this.nodeTemplate.node.addChild(this.bar.setPosition(-44, 24));
    this.showSteel();
  }

  // ——— for the workers

  getTemplate(): Node {
    return this.nodeTemplate.node;
  }
  getTakePos(): Point {
    return { x: this.node.x, y: this.node.y + TAKE };
  }
  getTranferPos(): Point {
    return this.onThisSide(TRANSFER);
  }
  getOutPos(): Point {
    return this.onThisSide(OUT);
  }
  private onThisSide({ x, y }: Point): Point {
    return { x: Math.sign(this.node.x) * x, y };
  }
  moveTemplate(): void {
    this.nodeTemplate.node.active = false;
    this.price.node.active = false;
  }
  putTemplate(): void {
    this.putEmpty();
  }

  // ——— steel

  isTemplateFinish(): boolean {
    return this.curMadeSteel >= this.makeNeedSteel;
  }
  isInPlace(): boolean {
    return this.nodeTemplate.node.active;
  }
  isUsingExport(): boolean {
    return this.isInPlace() && !this.isTemplateFinish() && this.controller.isExportCanUse(this.exportId);
  }

  tryUpdate(dt: number): void {
    const speed = this.isUsingExport() ? this.controller.getExportSpeed(this.exportId) : 0;
    if (speed > 0) {
      this.curMadeSteel = Math.min(this.makeNeedSteel, this.curMadeSteel + game.mgrCataclysm2.calcValueByMedalBuff('steel_buff2', dt * speed));
      this.showSteel();
    }
    this.pour.active = speed > 0;
    this.pour.scaleX = this.controller.bDoubleSpeed ? HOTTER : 1;
    if (speed > 0) this.spray(dt);
    if (!this.isTemplateFinish() || this.bPlayEff) return;
    this.bPlayEff = true;
    const { x, y } = this.nodeTemplate.node.toWorld({ x: 0, y: 40 });
    game.mgrTip.playParticleOnce(FULL, x, y, 0.4);
    this.controller.onMouldFull();
  }
  private showSteel(): void {
    const { hotMetal, blackMetal } = this.nodeTemplate;
    const ratio = this.curMadeSteel / this.makeNeedSteel;
    const bFull = ratio >= 1;
    blackMetal.active = bFull;
    hotMetal.active = !bFull && ratio > 0;
    hotMetal.opacity = ratio <= FAINT ? (255 * ratio) / FAINT : 255;
    hotMetal.y = 25 + RISE * (ratio - 1);
    this.bar.active = !bFull && ratio > 0;
    this.bar.width = Math.max(7, 88 * ratio);
  }
  /** Sparks where the steel lands. */
  private spray(dt: number): void {
    this.sinceSpark += dt;
    if (this.sinceSpark < SPARKS) return;
    this.sinceSpark = 0;
    const spark = this.node.addChild(picture('game/steelworks/spark'), 3).setPosition(randomFloat(-6, 6), 44);
    tween(spark)
      .jump(0.45, { x: randomFloat(-46, 46), y: 30 }, randomFloat(16, 40))
      .removeSelf()
      .start();
  }

  /** Shows an arrow when the mould begins to fill faster or slower. */
  tryChangeSpeed(): void {
    const speed = this.controller.getExportSpeed(this.exportId);
    if (speed === this.curSpeed) return;
    if (this.isUsingExport()) this.showChange(speed > this.curSpeed ? 'up' : 'down');
    this.curSpeed = speed;
  }
  private showChange(which: 'up' | 'down'): void {
    const { up, down } = this.speedChange;
    const arrow = this.speedChange[which];
    up.active = which === 'up';
    down.active = which === 'down';
    stopTweens(arrow);
    arrow.setPosition(-48, 72);
    tween(arrow).to(1, { y: 92 }, ease.quadOut).set({ active: false }).start();
  }
}
