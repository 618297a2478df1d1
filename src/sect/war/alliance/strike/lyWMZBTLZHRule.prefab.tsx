import { rulesDialog } from './rulesDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBTLZHRule: void;
  }
}

export default rulesDialog('lyWMZBTLZHRule', 296003, 'WMZB_STRIKE_TITLE');
