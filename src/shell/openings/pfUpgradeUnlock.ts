/*
 * Fills a column of text lines once, at `start`, from the BIG_LEVEL row of the player's current
 * realm. Raised limits come first, then features with their status. Without a row both lists are
 * empty and the template line stays as it is.
 */
import { EXlsName, gutil_char, gxls, linkTextOf, sprintf } from '@/game';
import { copyNode, type Node, RichText, UIBase } from '@/ui';
import { spaced } from '@/core/text/punctuation';
import { userMgr } from '@/player/userMgr';
import { UP_GRADE_UNLOCK_KEYS } from '@/player/userRecord';
import { conditionOf } from '../links/linkTexts';
import { uiLink } from '../links/uiLink';

/** A feature's name followed by its status. */
const withStatus = (name: string, status: string) => spaced(name, `<color=#65c363>(${status})</c>`);

/** Shows what a new realm brings: higher limits, and features with their remaining conditions. */
export class PfUpgradeUnlock extends UIBase {
  /** Holds the lines; the first child is their template. */
  desC!: Node;

  override start(): void {
    const desC = this.desC;
    [...this.limits(), ...this.functions()].forEach((line, index) => {
      // The copied template already holds the first line's text, so the text is set after copying.
      if (!desC.children[index]) desC.addChild(copyNode(desC.children[0]!));
      desC.children[index]!.getComponentInChildren(RichText)!.text = line;
    });
  }

  private get realm() {
    return gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, userMgr.bigLv);
  }

  private limits(): string[] {
    const names = gutil_char<string[]>('LYLVSHOW_3');
    // Names and keys are matched by index. A key without a limit adds no line but keeps its index,
    // so later names don't shift.
    return UP_GRADE_UNLOCK_KEYS.flatMap((key, index) => {
      const limit = this.realm?.[key];
      return limit ? [withStatus(sprintf(names[index]!, limit), gutil_char('sameless_106'))] : [];
    });
  }

  private functions(): string[] {
    const links = (this.realm?.txtLevelPreview?.[0] ?? []).filter((id) => uiLink.isOffered(id));
    // An unlocked feature gets the same status as the limits, and a locked one shows its
    // condition.
    return links.map((id) =>
      withStatus(linkTextOf(id), uiLink.checkLink(id) ? gutil_char('sameless_106') : conditionOf(id)),
    );
  }
}
