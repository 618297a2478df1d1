import { EventProtoContract } from '@/core/events/eventProtoContract';
import type { HongBaoPush } from '../sectTypes';

/** The sect's red packets. The sect manager hands over their part of its data. */
export class JmHongBao extends EventProtoContract {
  data: HongBaoPush | undefined;

  setData(data: HongBaoPush): void {
    this.data = data;
  }

  notify(_change: HongBaoPush): void {}

  clear(): void {
    this.data = undefined;
  }
}

export const jmHongBao = new JmHongBao();
