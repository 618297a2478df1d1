import { TapScreen } from '@/ui/kit';

// Links and other screens name these tabs by index, so new ones go to the end.
export default (
  <TapScreen
    name="lyCZMain"
    scroll
    pages={[
      { layerName: 'pfDailyDeal', btnSpf: ['ui:icon-teapot-leaves'], redKey: 'lyCZMain_dailyDeal' },
      { layerName: 'pfCZChongZhiTab', btnSpf: ['ui:icon-crystal-cluster'], redKey: 'lyCZMain_pfCZChongZhiTab' },
      { layerName: 'pfCZMonthCard', btnSpf: ['ui:icon-moon'], redKey: 'lyCZMain_pfCZMonthCard' },
      { layerName: 'pfPrivilegeMain', btnSpf: ['ui:icon-wax-seal'], redKey: 'lyCZMain_pfPrivilegeMain' },
      { layerName: 'pfVIPMain', btnSpf: ['ui:icon-crown'], redKey: 'lyCZMain_pfVIPMain' },
      { layerName: 'pfCZXSQGMain', btnSpf: ['ui:icon-hourglass'] },
      { layerName: 'pfMonthlyCard', btnSpf: ['ui:icon-laurels'], redKey: 'lyCZMain_pfMonthlyCard' },
      { layerName: 'pfFundMain', btnSpf: ['ui:icon-coins-pile'], redKey: 'lyCZMain_pfFundMain' },
    ]}
  />
);
