import { BTPrecondition } from './BTPrecondition';

/** Whatever the owner of the tree wants to know. */
export class BTPreconditionFun extends BTPrecondition {
  constructor(private readonly ask: () => boolean) {
    super();
  }
  override check(): boolean {
    return this.ask();
  }
}
