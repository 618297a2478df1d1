import { EXlsName, gxls, qualityLightColorHex } from '@/game';
import { ink, type Place, size, Sprite, Text } from '@/ui/kit';
import type { BagItem } from '@/items/bag/bagData';

/** Any kind of worn or stored piece. */
export interface WornPiece {
  id?: number;
}

/** A worn piece in the form that item cells and item details take. */
export const asBagItem = (piece: WornPiece): BagItem => ({ num: 1, ...piece, id: piece.id ?? 0 });

export const qualityOf = (id: number | undefined): number =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality ?? 2;

/** A small plate in the lower right corner of an item cell, for a level. Fill it with `{ show, text }`. */
export const Corner = (place: Place) => (
  <node name="corner" x={52} y={-38} anchorX={1} width={56} height={28} active={false} {...place}>
    <Sprite frame="ui:white" color={ink.rim} alpha={190} />
    <Text name="txt" x={-28} width={54} height={28} size={size.note} bold color={ink.gold} />
  </node>
);

/** The colour of a piece's name on paper, where that of the lowest quality would be too pale. */
export const nameColorOnPaper = (id: number | undefined): string =>
  qualityOf(id) > 1 ? qualityLightColorHex[qualityOf(id)] : ink.dark;
