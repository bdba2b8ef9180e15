import { Component } from './component';
import { CHANGED } from './node';

/** What a node draws; one a node. The renderer looks at its fields when it has said that it changed. */
export abstract class Visual extends Component {
  changed(): void {
    this.node.mark(CHANGED.look);
  }
}
