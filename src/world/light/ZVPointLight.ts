import { Component } from '@/engine/component';

/** What shines of a house or a lamp at night: its node is laid over the darkened picture. */
export class ZVPointLight extends Component {
  /** Those on the screen. */
  private static readonly pointLights = new Set<ZVPointLight>();
  private static brightness = 0;

  /** 0–1, for all lamps and windows of the town. */
  static shine(brightness: number): void {
    if (brightness === ZVPointLight.brightness) return;
    ZVPointLight.brightness = brightness;
    for (const light of ZVPointLight.pointLights) light.show();
  }

  override onEnable(): void {
    ZVPointLight.pointLights.add(this);
    this.show();
  }
  override onDisable(): void {
    ZVPointLight.pointLights.delete(this);
  }
  private show(): void {
    this.node.opacity = 255 * ZVPointLight.brightness;
  }
}
