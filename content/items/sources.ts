import { EXlsName } from '@/config/xlsName';
import { type AdditionSource, addTo, type LinkId } from '../table';

/** Names a link as a source of items, whichever system defines them: `foundAt('lyDFRecruit', [209, 3001])`. */
export const foundAt = (link: LinkId, itemIds: readonly number[]): AdditionSource =>
  addTo(
    EXlsName.GLOBAL_ITEM,
    itemIds.map((id) => ({ id, link: [link] })),
  );

/** Sources of the shared currencies that no system names beside its links. */
export default [
  foundAt('lyYuShuMain', [201]),
  foundAt('lyCZMain', [202]),
  foundAt('lyRWMain', [201, 202]),
  foundAt(7500, [203]),
  foundAt('lyFriendsMain', [207]),
];

/** Caskets that are offered where their contents are missing. */
export const caskets = addTo(EXlsName.GLOBAL_ITEM, [
  ...[3101, 3104, 3106].map((id) => ({ id, itemsLink: [1301] })),
  { id: 3102, itemsLink: [1301, 1302] },
  ...[3103, 3105, 3002].map((id) => ({ id, itemsLink: [1302] })),
  ...[1102, 3003].map((id) => ({ id, itemsLink: [1303] })),
]);
