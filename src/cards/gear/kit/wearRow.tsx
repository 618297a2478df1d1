import { gutil_char } from '@/game';
import { fill, part, PfBtn, type TileNode } from '@/ui';
import {
  ink,
  ItemCell,
  LittleCard,
  Panel,
  type Place,
  type PrefabChildren,
  Rich,
  size,
  TextButton,
  Title,
} from '@/ui/kit';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { setInfoLittleCard } from '../../cells';
import type { SMCard } from '../../store/smCard';
import { asBagItem, Corner, nameColorOnPaper, type WornPiece } from './pieceCell';

/** The captions of a row's button. */
export enum EWearAction {
  WEAR,
  REPLACE,
  TAKE_OFF,
  WORN,
  TAKE_OVER,
}

export interface WearRowState {
  piece: WornPiece;
  /** The count in the bag. */
  num?: number;
  /** Another card that wears the piece. */
  wearer?: SMCard;
  /** Rich text beside the cell; up to three lines. */
  lines: string[];
  corner?: string;
  action: EWearAction;
  /** A gold button in place of a jade one. */
  isPrimary: boolean;
  dot?: boolean;
  onTap(): void;
}

export function drawWearRow(cell: TileNode, state: WearRowState): void {
  const { piece, num, wearer, lines, corner = '', action, isPrimary, dot = false, onTap } = state;
  const bagInfo = asBagItem(piece);
  setItemInfo({ item: part(cell, 'pfItem'), id: bagInfo.id, num, bagInfo });
  if (wearer) setInfoLittleCard(part(cell, 'wearer'), wearer);
  part(cell, 'btnWear', PfBtn).reset({
    str: gutil_char<string[]>('LYSMCARDEQUIPLIST_0')[action],
    type: isPrimary ? 0 : 1,
  });
  part(cell, 'btnWear').y = wearer ? -44 : 0;
  fill(cell, {
    tName: { text: getItemNameByID(bagInfo.id), color: nameColorOnPaper(piece.id) },
    lines: lines.join('\n'),
    corner: { show: !!corner, text: corner },
    wearer: !!wearer,
    btnWear: { click: onTap, dot },
  });
}

/** A row of a wear list in a paper dialog. The space below the lines, from y = -50, is free for children. */
export const WearRow = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <Panel name="row" ground="rowPaper" width={600} height={164} {...place}>
    <ItemCell x={-228}>
      <Corner />
    </ItemCell>
    <Title name="tName" x={-156} y={52} align="left" width={300} height={40} size={size.large} shadow="#00000000" />
    <Rich
      name="lines"
      x={-156}
      y={28}
      anchorY={1}
      align="left"
      width={290}
      size={size.small}
      lineHeight={30}
      color={ink.dark}
    />
    <LittleCard name="wearer" x={218} y={34} scale={0.68} />
    <TextButton name="btnWear" x={218} small other="jade" />
    {children}
  </Panel>
);
