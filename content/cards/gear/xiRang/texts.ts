import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { PRICE_ICON } from '../../../priceIcon';
import { t, table, texts } from '../../../table';

export const refusals = table(EXlsName.RC, [
  { id: EStatusCode.NO_SOIL_TO_WEAR, type: 0, txt: t('没有空槽位，或没有其他种类的息壤', 'There is no free slot, or no soil of another kind') },
]); // prettier-ignore

export default texts({
  PFSMCARDDETAILXIRANG_0: t(`是否花费${PRICE_ICON}<color=#0f7b34>%s</color>解锁一个息壤槽位?`, `Spend ${PRICE_ICON}<color=#0f7b34>%s</color> to open a soil slot?`),
  PFSMCARDDETAILXIRANG_2: t('请按顺序解锁', 'Open the slots in order'),
  XI_RANG_WEAR_ALL: t('一键穿戴', 'Wear all'),
  XI_RANG_TAKE_OFF_ALL: t('一键卸下', 'Remove all'),
  XI_RANG_NEW: t('新', 'New'),
  XI_RANG_KEEP: t('保留原属性', 'Keep old'),
  GEAR_COMPENDIUM: t('图鉴', 'Codex'),
  GEAR_SAVE_ROLL: t('保存', 'Save'),
  GEAR_AUTO_ADD: t('一键放入', 'Auto-fill'),
  LYSMCARDXIRANGLIST_0: t('息壤图鉴', 'Soil codex'),
  LYSMCARDXIRANGLIST_2: [t('未穿戴', 'In the bag'), t('穿戴', 'Worn')],
  LYSMCARDXIRANGLIST_3: t('同种类型的息壤只能穿戴一种', 'A card wears only one soil of each kind'),
  LYSMCARDXIRANGLIST_4: t('没有可穿戴的息壤？<u><color=#0f7b34>前往获取</color></u>', 'No soil to wear? <u><color=#0f7b34>Get more</color></u>'),
  LYSMCARDXIRANGLIST_5: t('已穿戴该槽位', 'It is in this slot already'),
  LYSMCARDXIRANGTUJIAN_1: [t('全部', 'All'), t('紫色', 'Violet'), t('橙色', 'Orange'), t('红色', 'Red')],
  LYSMCARDXIRANGTUNSHILIST_0: t('选择材料', 'Choose a soil'),
  PFITEMDETAILXIRANG_0: t('吞噬同名息壤，可获得至多%s条被动技能', 'By devouring soils of its name it gains up to %s passive skills'),
  PFITEMDETAILXIRANG_3: t('洗炼', 'Refine'),
  PFITEMDETAILXIRANG_4: t('吞噬%s次后开启洗炼', 'Refining opens after it has devoured %s soil{s}'),
  PFITEMDETAILXIRANG_7: t('洗炼将重新随机未锁定的被动技能，等级不变', 'Refining rerolls the unlocked skills and keeps their levels'),
  PFITEMDETAILXIRANG_8: t('再次洗炼', 'Refine again'),
  PFITEMDETAILXIRANG_9: t('请先选择要吞噬的息壤', 'Choose a soil to devour first'),
  PFITEMDETAILXIRANG_10: t('吞噬同名息壤，可获得或提升一条被动技能', 'Devouring a soil of the same name adds or raises a passive skill'),
  PFITEMDETAILXIRANG_11: t('吞噬', 'Devour'),
  PFITEMDETAILXIRANG_12: t('洗炼', 'Refine'),
  PFITEMDETAILXIRANG_13: t('选择息壤', 'Living soil'),
  PFITEMDETAILXIRANG_14: t('至少留一条被动不锁定', 'Leave at least one passive skill unlocked'),
  PFITEMDETAILXIRANG_15: t('被动技能均已满级', 'All passive skills are at their peak'),
  PFITEMDETAILXIRANG_18: t('没有同名息壤？<u><color=#0f7b34>前往获取</color></u>', 'No soil of this name? <u><color=#0f7b34>Get more</color></u>'),
  PFITEMDETAILXIRANG_20: t('吞噬后获得', 'Gained by devouring'),
  PFITEMDETAILXIRANG_21: t('放弃洗炼结果，保留原有被动技能？', 'Drop the result and keep the old passive skills?'),
  PFITEMDETAILXIRANG_22: t('洗炼结果尚未保存，确定再次洗炼？', 'The result has not been saved. Refine again?'),
  PFITEMDETAILXIRANG_23: t('最多锁定%s条被动', 'You can lock at most %s'),
  XI_RANG_EMPTY_PLACES: t('空余被动栏位：%s', 'Free passive places: %s'),
  XI_RANG_PASSIVES: t('被动技能', 'Passive skills'),
}); // prettier-ignore
