import { reseed } from '../luck';
import { Visit } from '../tour/visit';

/** A visit that can be repeated: each time it enters and opens the layer, luck is the same. */
export class SeededVisit extends Visit {
  /** The tour looks at texts and layout. */
  protected override look(): void {}

  override async open(): Promise<void> {
    reseed(this.name);
    await super.open();
  }

  override async enter(): Promise<void> {
    reseed(this.name);
    await super.enter();
  }
}
