import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { ZVPointLight } from '@/world/light/ZVPointLight';
import { ZVSpotLight } from '@/world/light/ZVSpotLight';

/** Hours between which the player carries a light. */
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

/** Height of a light on the ground, as a part of its width: a circle is seen there as an oval. */
const FLAT = 0.42;

/** The torch that the player carries at night: a glow round the feet, and a beam on the ground ahead. */
export class RoleLights extends Node {
  private readonly spotLight: ZVSpotLight;

  constructor() {
    super('lights');
    this.scaleY = FLAT;
    light(this, 'map/roleGlow', ZVPointLight);
    this.spotLight = light(this, 'map/roleBeam', ZVSpotLight);
    this.spotLight.node.setAnchorPoint(0, 0.5);
  }
  /** Turns the beam to where the player goes. */
  turn(direction: Readonly<Point>): void {
    this.spotLight.dir = direction;
  }
  /** Whether the beam is on. It is off in scenes, so that it blinds nobody. */
  set bAhead(bAhead: boolean) {
    this.spotLight.scaleIdentity = bAhead ? 1 : 0;
  }
}
