import { EMgr, EXlsName, getTxt, gmgr, gxls } from '@/game';
import { fill, UIBase } from '@/ui';
import { ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { Atlas } from '@/core/constants/assetNames';
import { AdditionalEvent, type TitleRecord } from '@/growth/additional/additionalTypes';
import { checkChengHao } from '@/growth/additional/lookRules';

const OWN = 1;

/** Draws a title: its name on its plaque. */
export class PfChengHaoItem extends UIBase {
  /** With 1 it follows the player's own worn title; otherwise its owner calls `reset`. */
  type = OWN;

  override start(): void {
    if (this.type !== OWN) return;
    const showOwn = () => this.reset(gmgr.get(EMgr.ADDITIONAL).title);
    this.on([AdditionalEvent.SET_TITLE, AdditionalEvent.CHANGE_TITLE, AdditionalEvent.UPDATE], showOwn);
    showOwn();
  }

  /** Takes a title record or an id. An expired or missing title shows nothing. */
  override reset(title?: Partial<TitleRecord> | number): void {
    const id = typeof title === 'number' ? title : checkChengHao(title)?.id;
    const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_TITLE, id);
    fill(this, {
      sprite: { frame: row ? `${Atlas.CHENG_HAO}:${row.img}` : null },
      lTitle: row ? getTxt(EXlsName.TXT_TITLE, row.txtTitle) : '',
    });
  }
}

/** A title's badge; all of it grows with `width`. With `own` it shows the player's worn title by itself. */
export function TitleBadge({ own = false, width = 240, ...place }: Place & { own?: boolean }) {
  const zoom = width / 240;
  return (
    <node name="pfChengHaoItem" width={width} height={56 * zoom} {...place}>
      <PfChengHaoItem type={own ? OWN : 0} />
      <node name="sprite" width={width} height={56 * zoom}>
        <Sprite />
      </node>
      <Text
        name="lTitle"
        font="title"
        size={Math.round(size.body * zoom)}
        color={ink.text}
        width={170 * zoom}
        height={40 * zoom}
      />
    </node>
  );
}
