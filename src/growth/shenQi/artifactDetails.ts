/** The item details of an artifact. */
import { EMgr, EXlsName, getTxt, gmgr, gui, gutil_char, gxls } from '@/game';
import { detailContexts } from '@/items/detail/detailTables';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { uiLink } from '@/shell/links/uiLink';
import { addAttributes, addClosingButtons, addTreasureHeader, shownRecord } from '../treasures/detailSections';
import { headed } from '../treasures/treasureLooks';
import { artifactAttributes, artifactRow, skillTextOf } from './shenQiRules';
import { EShenQiDetailEnterType } from './shenQiTypes';

export const kindNameOf = (id: number): string => gutil_char<string[]>('PFBQMAIN_0')[artifactRow(id)?.type ?? 0] ?? '';

function header(detail: LyItemDetail2): void {
  const artifact = shownRecord(detail.ext.sqInfo);
  const row = artifactRow(artifact?.id);
  if (artifact && row) addTreasureHeader(detail, row, artifact, gxls.getter.calcShenQiCE([artifact]));
  else detail.addHeader();
}

function description(detail: LyItemDetail2): void {
  const artifact = shownRecord(detail.ext.sqInfo);
  if (!artifact) return;
  const story = getTxt(EXlsName.TXT_ITEM, artifactRow(artifact.id)?.name, 'desc');
  detail.addText(headed(kindNameOf(artifact.id), '#EA6D40', skillTextOf(artifact)?._desc ?? ''));
  detail.addText(headed(gutil_char('PFBQMAIN_5'), '#37A267', story));
  addAttributes(detail, artifactAttributes(artifact));
}

function actions(detail: LyItemDetail2): void {
  const sqInfo = shownRecord(detail.ext.sqInfo);
  if (!sqInfo) return;
  const { id } = sqInfo;
  const shenQiMgr = gmgr.get(EMgr.SHEN_QI);
  if (detail.ext.sqEnterType === EShenQiDetailEnterType.normal)
    addClosingButtons(detail, [{ txt: gutil_char('PFSQDETAIL_2'), cb: () => uiLink.goto('lyBQPeiZhi') }]);
  if (detail.ext.sqEnterType !== EShenQiDetailEnterType.sqSpace) return;
  addClosingButtons(detail, [
    {
      txt: gutil_char('sameless_54'),
      btnI: 1,
      active: !shenQiMgr.checkMaxStar(id),
      redTag: shenQiMgr.checkStarRed(id),
      cb: () => gui.openLayer('lySQUpstar', { ext: { sqInfo } }),
    },
    {
      txt: gutil_char('sameless_53'),
      redTag: shenQiMgr.checkLvRed(id),
      cb: () => {
        gui.closeLayer('lyBQSpace');
        gui.openLayer('lySQMain', { idx: 0, data: { id } });
      },
    },
  ]);
}

detailContexts[ITEM_DETAIL_TYPE.SHENQI] = { header, description, actions };
