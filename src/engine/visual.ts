import { Component } from './component';
import { CHANGED } from './node';

/** What a node draws; one a node. The renderer looks at its fields when it has said that it changed. */
export abstract class Visual extends Component {
  changed(): void {
    this.node.mark(CHANGED.look);
  }
  /** Letters have another size on this screen from now on, or there may be room for them again. */
  fitLetters?(bRoom?: boolean): void;
  /** Letters that have grown go back a step, where they leave too little of this room to what stands around them; or only those that are larger than an eye wants. */
  giveWay?(side: 'width' | 'height', bOnlyComfort?: boolean): void;
}
