import { Component } from '@/engine/component';
import { BoxCollider, type Collider } from '@/engine/physics/collider';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PIPE_COLLIDER_TYPE } from '../mgrMaterialsFactory';

interface Partner {
  comColliderType: ComColliderType;
  nodeName: string;
}

/** An open end of a furnace, of a pipe, or above a mould. It knows the end that it touches. */
export class ComColliderType extends Component {
  colliderType: number = PIPE_COLLIDER_TYPE.interface;
  collider!: BoxCollider;
  private collidedNodeInfo: Partner | null = null;

  open(colliderType: number, size = 16): this {
    this.colliderType = colliderType;
    this.collider = this.node.addComponent(BoxCollider);
    this.collider.size = { width: size, height: size };
    return this;
  }

  getCollidedNodeInfo(): Partner | null {
    return this.collidedNodeInfo;
  }
  /** All ends of the same pipe; none for a furnace or a mould. */
  getOtherComColliderType(): ComColliderType[] {
    if (this.colliderType !== PIPE_COLLIDER_TYPE.interface) return [];
    return (this.node.parent?.children ?? []).flatMap((end) => end.getComponent(ComColliderType) ?? []);
  }

  onCollisionEnter({ node }: Collider): void {
    const comColliderType = node.getComponent(ComColliderType);
    if (comColliderType && node.name !== this.collidedNodeInfo?.nodeName) this.hold({ comColliderType, nodeName: node.name });
  }
  onCollisionExit({ node }: Collider): void {
    if (node.name === this.collidedNodeInfo?.nodeName) this.hold(null);
  }
  private hold(partner: Partner | null): void {
    this.collidedNodeInfo = partner;
    MsgHandler.sendMsg(MESSAGE.STEEL_PIPE_CHANGE);
  }
}
