import { fill } from '@/ui';
import { MailDetail } from './mailDetail';
import type { Mail } from './mailRecord';
import { writerOf } from './mailView';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLetterDetail: Mail;
  }
}

/** A mail that is written in the name of a card, with the card's picture. */
export class LyLetterDetail extends MailDetail {
  protected readonly titleTid = 'LYMAIL_LETTER';

  override init(letter: Mail): void {
    const writer = writerOf(letter);
    fill(this, {
      portrait: { frame: writer ? `halfCards:${writer.card.cardHalf}` : null },
      writer: writer?.line ?? '',
    });
    this.show(letter._id);
  }
}
