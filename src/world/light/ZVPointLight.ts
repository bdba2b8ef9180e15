import { Component } from '@/engine/component';

/** What is left of the way to its brightness after a second: a lamp is there in less than half of one. */
const LAG = 0.9 ** 60;
/** A smaller change is not seen. */
const STEP = 4;

/** On between two hours, also over midnight. */
const isOn = (from: number, to: number, hour: number): boolean => (from < to ? from <= hour && hour <= to : hour >= from || hour <= to);

/** What shines of a house, a lamp or somebody: its node is laid over the darkened picture. */
export class ZVPointLight extends Component {
  /** Lights on the screen. */
  static readonly pointLights = new Set<ZVPointLight>();

  startHour = 18;
  endHour = 6;
  /** 0–1, at its best. */
  scaleIdentity = 1;
  curIdentity = 0;
  /** The light begins to shine, or comes into sight shining. */
  onLit?: () => void;
  private on = false;
  /** Comes into sight as it is at this hour, not in the middle of being lit. */
  private fresh = true;

  override onEnable(): void {
    ZVPointLight.pointLights.add(this);
    this.fresh = true;
    this.on = false;
    this.node.opacity = 255 * this.curIdentity;
  }
  override onDisable(): void {
    ZVPointLight.pointLights.delete(this);
  }

  shine(hour: number, dt: number): void {
    const wanted = isOn(this.startHour, this.endHour, hour) ? this.scaleIdentity : 0;
    if (wanted > 0 && !this.on) this.onLit?.();
    this.on = wanted > 0;
    if (this.fresh) this.curIdentity = wanted;
    this.fresh = false;
    const rest = wanted - this.curIdentity;
    if (rest !== 0) this.curIdentity = Math.abs(rest) < 0.01 ? wanted : wanted - rest * LAG ** dt;
    const opacity = 255 * this.curIdentity;
    if (Math.abs(opacity - this.node.opacity) >= STEP || (rest !== 0 && this.curIdentity === wanted)) this.node.opacity = opacity;
  }
}
