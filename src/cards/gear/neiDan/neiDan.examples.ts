import type { LayerExamples } from '@/ui/frame/base/layers';
import { ENeiDanType } from '../gearTypes';
import { teamFirst } from '../kit/teamFirst';
import { BAPTIZE_STAR, getNeiDanBasicDataByItemId } from './neiDanRules';

const wearer = () => teamFirst()[0].card;
const pill = () => ({ cardUid: wearer().uniqueId, ndData: wearer().neiDan.find(({ star }) => star === BAPTIZE_STAR)! });

export default {
  lyNeiDanSelect: () => ({ cardUid: wearer().uniqueId, pos: ENeiDanType.LEFT_TOP }),
  lyNeiDanStrength: pill,
  lyNeiDanAwaken: pill,
  lyNeiDanComposeSelect: { list: [] },
  lyNeiDanAttrDetail: () => ({ nds: wearer().neiDan }),
  lyNeiDanRandomAttrRule: pill,
  lyNeiDanJueShiAttrRule: () => ({ skills: getNeiDanBasicDataByItemId(pill().ndData.id)?.wuShuangSkill ?? [] }),
} satisfies LayerExamples;
