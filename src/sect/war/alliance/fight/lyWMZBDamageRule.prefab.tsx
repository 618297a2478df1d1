import { rulesDialog } from '../strike/rulesDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBDamageRule: void;
  }
}

export default rulesDialog('lyWMZBDamageRule', 361, 'WMZB_HARM_RULES');
