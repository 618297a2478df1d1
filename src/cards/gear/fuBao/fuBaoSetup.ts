import { gui, gutil_char } from '@/game';
import { fill, part, RichText, showRows } from '@/ui';
import { bracketed } from '@/core/text/punctuation';
import { attrLook } from '@/ui/kit';
import { EBagType } from '@/core/constants/bagTypes';
import { detailContexts, detailKinds } from '@/items/detail/detailTables';
import { closingButtons } from '@/items/detail/closingButtons';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { uiLink } from '@/shell/links/uiLink';
import { placeOf, replaceButton, takeOffButton } from '../equipment/wornDetail';
import { clashYuFuInFaQi } from '../faQi/clashes';
import type { EquipmentEntry } from '../gearTypes';
import { addAttrSection, addButtonRow, addSwapButtons, EGearWord, fitSection, gearWord } from '../kit';
import { isSkill, jadeRowOf, skillGroupsOf } from './fuBaoRules';
import { jadeSkillLook } from './jadeLooks';

function addSkills(detail: LyItemDetail2, { attrSkills = [] }: EquipmentEntry): void {
  const skills = attrSkills.filter(isSkill);
  const card = placeOf(detail)?.card;
  if (!skills.length) return;
  detail.addSection('pfItemDetailSkills2', (section) => {
    fill(section, { 'title/btn': () => gui.openLayer('lyFuBaoSkillYuLan', { tuJianType: 1 }) });
    showRows(part(section, 'skillItemParent'), skills, (row, { id }) => {
      const { icon, name, desc } = jadeSkillLook(id);
      const nWarn = { show: !!card && clashYuFuInFaQi(id, card), click: () => gui.tidTip('PFSMCARDDETAILFAQI_1') };
      fill(row, { icon: { frame: icon }, name, des: desc, nWarn });
    });
    fitSection(section);
  });
}

function addChoices(detail: LyItemDetail2, tid: string, lines: readonly string[]): void {
  if (!lines.length) return;
  detail.addSection('pfItemDetailSkills3', (section) => {
    fill(section, { 'title/txt': { tid }, 'title/desc': `(${gutil_char('LYITEMDETAIL_42')})` });
    const label = part(section, 'des', RichText);
    label.text = lines.join('\n');
    part(section, 'detailsItemParent').height = label.node.height;
    fitSection(section);
  });
}

/** Lists the attributes and skills that a jade of this kind can roll. */
function addPossibilities(detail: LyItemDetail2, record: EquipmentEntry): void {
  const row = jadeRowOf(detail.id);
  if (!row) return;
  const numbered = (choices: string[], index: number) => `${index + 1}.${choices.map(bracketed).join('+')}`;
  const attrs = [...new Set(row.commonProperties.map(([attr]) => attr))]
    .map((attr) => [attrLook(attr).name])
    .map(numbered);
  addChoices(detail, 'LYITEMDETAIL_12', row.highProperties?.length ? [...attrs, gutil_char('LYITEMDETAIL_38')] : attrs);
  if (record.attrSkills) return addSkills(detail, record);
  const names = gutil_char<string[]>('sameless_118');
  addChoices(
    detail,
    'LYITEMDETAIL_43',
    skillGroupsOf(row)
      .map((groups) => groups.map((group) => names[group]))
      .map(numbered),
  );
}

detailKinds[EBagType.JADE] = {
  body(detail) {
    const jade: EquipmentEntry = detail.bagInfo;
    if (!jade._id) return addPossibilities(detail, jade);
    addAttrSection(
      detail,
      (jade.attrSkills ?? []).map(({ id, num = 0 }) => ({ attr: id, value: num })),
    );
    addSkills(detail, jade);
  },
};

detailContexts[ITEM_DETAIL_TYPE.SMFUBAO] = {
  actions(detail) {
    const [place, row] = [placeOf(detail), jadeRowOf(detail.id)];
    if (!place || !row) return;
    const jade = { cardUid: place.card.uniqueId, eType: place.slot - 1 };
    const canQuench = !!row.quenchingSpend?.length;
    const buttons = [
      {
        btnName: 'btnQH',
        btnI: 1,
        active: !row.quenchingShow && !row.fusionShow && canQuench === !!row.highProperties?.length,
        txt: gearWord(canQuench ? EGearWord.QUENCH : EGearWord.FUSE),
        cb: () => (canQuench ? gui.openLayer('lyFuBaoQuench', jade) : uiLink.goto('lyMakeMain:2')),
      },
      {
        btnName: 'btnHC',
        active: !row.recastShow,
        txt: gearWord(EGearWord.RECAST),
        cb: () => gui.openLayer('lyFuBaoChongZhu', jade),
      },
    ];
    addButtonRow(detail, closingButtons(detail, buttons));
    addSwapButtons(detail, takeOffButton(place), replaceButton(place));
  },
};
