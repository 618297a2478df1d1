import { deviceStorage } from '../data/deviceStorage';

const SWITCH = 'AssetRecorderSwtich';
const RECORDS = 'AssetRecorder';

/** A developer tool that records a list of assets in device storage while the stored switch is "true". */
class AssetRecorder {
  private records: string[] | null = null;
  private isOn = false;

  addRecord(entry: string): void {
    if (!this.records) {
      this.isOn = deviceStorage().getItem(SWITCH) === 'true';
      this.records = read();
    }
    if (!this.isOn || this.records.includes(entry)) return;
    this.records.push(entry);
    deviceStorage().setItem(RECORDS, JSON.stringify(this.records));
  }
}

function read(): string[] {
  try {
    const records: unknown = JSON.parse(deviceStorage().getItem(RECORDS) ?? '[]');
    return Array.isArray(records) ? records : [];
  } catch {
    return [];
  }
}

export const assetRecorder = new AssetRecorder();
