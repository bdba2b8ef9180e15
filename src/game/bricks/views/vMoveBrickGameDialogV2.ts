import { BrickHud } from './BrickHud';

/** The brick site before the flood. */
export class vMoveBrickGameDialogV2 extends BrickHud {
  constructor(context: ConstructorParameters<typeof BrickHud>[0] = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }
}
