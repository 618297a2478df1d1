import { getFiles } from '../assets/files';
import { registerKind } from '../assets/kinds';
import { AudioClip } from './audioClip';

declare module '../assets/kinds' {
  interface AssetTypes {
    audio: AudioClip;
  }
}

registerKind('audio', {
  from: 'audio',
  async load({ file, seconds }) {
    const clip = new AudioClip(getFiles().url(file), seconds);
    await clip.load();
    return clip;
  },
  blank: (path) => new AudioClip(path),
  free: (clip) => clip.unload(),
});
