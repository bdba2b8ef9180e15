import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ZVPointLight } from '@/world/light/ZVPointLight';
import { ZVSpotLight } from '@/world/light/ZVSpotLight';

/** The hours in which the role has a light with it. */
const showLightTime = [19, 6] as const;

function light<T extends ZVPointLight>(parent: Node, picture: string, type: new () => T): T {
  const node = parent.addChild(new Node(picture));
  const sprite = node.addComponent(Sprite);
  sprite.material = 'add';
  const shining = node.addComponent(type);
  shining.onLit = () => sprite.loadSpriteFrame(picture);
  [shining.startHour, shining.endHour] = showLightTime;
  return shining;
}

/** Seen from the height of the houses, a circle on the ground is an oval. */
const FLAT = 0.42;

/** The torch that the role carries at night: a glow round its feet, and a beam on the ground before it. */
export class RoleLights extends Node {
  private readonly spotLight: ZVSpotLight;

  constructor() {
    super('lights');
    this.scaleY = FLAT;
    light(this, 'map/roleGlow', ZVPointLight);
    this.spotLight = light(this, 'map/roleBeam', ZVSpotLight);
    this.spotLight.node.setAnchorPoint(0, 0.5);
  }
  /** Where the role goes. */
  turn(direction: Readonly<Point>): void {
    this.spotLight.dir = direction;
  }
  /** Whoever stands and talks in a scene blinds nobody. */
  set bAhead(bAhead: boolean) {
    this.spotLight.scaleIdentity = bAhead ? 1 : 0;
  }
}
