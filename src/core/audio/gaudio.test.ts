import { beforeEach, expect, it } from 'vitest';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { AudioClip } from '@/engine/sound/audioClip';
import { deviceStorage } from '../data/deviceStorage';
import { AudioDeviceType } from './audioPipe';
import { gaudio } from './gaudio';

const theme = new AudioClip('theme.mp3');
const click = new AudioClip('click.mp3');
const music = () => gaudio.device(0, AudioDeviceType.MUSIC).handler;
const effect = () => gaudio.device(0, AudioDeviceType.EFFECT).handler;

beforeEach(() => {
  deviceStorage().removeItem('audio$SETTINGS_AUDIO');
  gaudio.stopMusic(-1);
  gaudio.stopEffect(-1);
  const panel = new Node('audio');
  game.showScene(panel);
  gaudio.setInfo(panel);
  gaudio.push({ click });
});

it.each([false, true])('music starts when its clip arrives, or when the app returns: %s', (isAway) => {
  gaudio.music(0, 'theme', true);
  if (isAway) gaudio.pause();
  gaudio.push({ theme });
  expect(music().state === 'playing').toBe(!isAway);
  if (isAway) gaudio.resume();
  expect([music().state, music().clip, music().loop]).toEqual(['playing', theme, true]);
});

it('stopped music can be asked for again', () => {
  gaudio.music(0, theme, true);
  gaudio.stopMusic(0);
  gaudio.music(0, theme, true);
  expect(music().state).toBe('playing');
});

it('music resumes when the app returns to the foreground, but effects do not', () => {
  gaudio.music(0, theme, true);
  gaudio.effect(0, 'click');
  gaudio.pause();
  gaudio.effect(1, 'click');
  expect([music().state, effect().state, gaudio.device(1, AudioDeviceType.EFFECT).playing]).toEqual([
    'paused',
    'paused',
    false,
  ]);
  gaudio.resume();
  expect([music().state, effect().state]).toEqual(['playing', 'paused']);
});

it('silenced, paused and stopped music stays so when the app returns or the volume is raised', () => {
  for (const pipe of [0, 1, 2]) gaudio.music(pipe, theme, true);
  gaudio.silenceMusic(0, true);
  gaudio.pauseMusic(1);
  gaudio.stopMusic(2);
  gaudio.pause();
  gaudio.resume();
  const states = () => [0, 1, 2].map((pipe) => gaudio.device(pipe, AudioDeviceType.MUSIC).handler.state);
  expect([music().volume, ...states()]).toEqual([0, 'playing', 'paused', 'stopped']);
  gaudio.musicVolume = 0;
  gaudio.musicVolume = 1;
  expect([music().volume, states()[2]]).toEqual([0, 'stopped']);
  gaudio.silenceMusic(0, false);
  expect(music().volume).toBe(1);
});

it('volumes are kept in hundredths, and silence pauses the music until it is raised', () => {
  gaudio.music(0, theme, true);
  gaudio.musicVolume = 0;
  expect(music().state).toBe('paused');
  gaudio.musicVolume = 0.555;
  expect([music().state, music().volume]).toEqual(['playing', 0.56]);
  expect(JSON.parse(deviceStorage().getItem('audio$SETTINGS_AUDIO')!)).toEqual({
    allowed: true,
    music: 0.56,
    effect: 1,
  });
});

it('nothing plays while sound is off, whatever is set meanwhile', () => {
  gaudio.music(0, theme, true);
  gaudio.allowed = false;
  gaudio.effect(0, 'click');
  gaudio.musicVolume = 0;
  gaudio.musicVolume = 0.5;
  expect([music().state, effect().state]).not.toContain('playing');
  gaudio.allowed = true;
  expect(music().state).toBe('playing');
  expect(effect().state).not.toBe('playing');
});
