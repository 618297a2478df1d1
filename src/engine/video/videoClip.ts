import { getFiles } from '../assets/files';
import { registerKind } from '../assets/kinds';

declare module '../assets/kinds' {
  interface AssetTypes {
    video: VideoClip;
  }
}

/** The address of a video, which streams while it plays. */
export class VideoClip {
  constructor(readonly url: string) {}
}

registerKind('video', {
  from: 'video',
  load: ({ file }) => Promise.resolve(new VideoClip(getFiles().url(file))),
  blank: (path) => new VideoClip(path),
});
