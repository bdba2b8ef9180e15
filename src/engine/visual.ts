import { Component } from './component';
import { CHANGED } from './node';

/** What a node draws; one a node. Whoever draws looks at its fields whenever it has said that it changed. */
export abstract class Visual extends Component {
  changed(): void {
    this.node.mark(CHANGED.look);
  }
}
