import { Component } from '@/engine/component';

/** Part of a change in brightness that is left after a second. A lamp is lit in less than half a second. */
const LAG = 0.9 ** 60;
/** Smallest change of the opacity that is drawn. */
const STEP = 4;

/** Whether the light is on at this hour. The span may include midnight. */
const isOn = (from: number, to: number, hour: number): boolean => (from < to ? from <= hour && hour <= to : hour >= from || hour <= to);

/** The light of a house, a lamp or a person. Its node is laid over the darkened picture. */
export class ZVPointLight extends Component {
  /** Lights on the screen. */
  static readonly pointLights = new Set<ZVPointLight>();

  startHour = 18;
  endHour = 6;
  /** Full brightness of the light, 0 to 1. */
  scaleIdentity = 1;
  curIdentity = 0;
  /** Called when the light begins to shine, or comes into sight shining. */
  onLit?: () => void;
  private on = false;
  /** Whether the light has just come into sight. Then it gets its brightness at once, and isn't lit slowly. */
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
