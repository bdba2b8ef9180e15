import { BTPrecondition } from './BTPrecondition';

/** A condition that the owner of the tree writes in place. */
export class BTPreconditionFun extends BTPrecondition {
  constructor(private readonly ask: () => boolean) {
    super();
  }
  override check(): boolean {
    return this.ask();
  }
}
