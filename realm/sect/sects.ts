import type { SectPush } from '@/sect/sectTypes';

declare module '../server/system' {
  interface Changes {
    jm: SectPush;
  }
}
