// Small builders for the rows of the world. One id serves an NPC, its text, its position, its event and its monsters.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ButtonRow, EventRow, NpcRow } from '@/world/worldRows';
import { EWorldNpcType } from '@/world/worldTypes';
import { cards } from '../../cards/cards';
import { idsOf } from '../../ids';
import { table, type TableSource } from '../../table';
import { token } from '../maps/models';
import type { Site } from '../maps/sites';

/** Area 0 holds what belongs to the world as a whole. Slots run from 0 to 49. */
export const worldRowId = (worldId: number, area: number, slot: number): number =>
  idsOf('world')(10000 * worldId + 100 * area + slot);

export const figureOfCard = (cardId: number): string => cards.find(({ id }) => id === cardId)!.figure;

export const position = (id: number, { worldId, area, x, y }: Site, npcId = id): TableSource =>
  table(EXlsName.MAP_POS, [{ id, worldId, area, pos: [[x, y]], type: npcId }]);

interface Npc extends Omit<NpcRow, 'txtDesc' | 'bubble'> {
  name: string;
  desc: string;
  /** The line that the player's figure says on touching it. */
  remark?: string;
  /** What a merchant says behind the counter. */
  offer?: string;
}

export const npc = ({ name, desc, remark, offer, ...row }: Npc, at: Site): TableSource[] => [
  table(EXlsName.WORLD_NPC, [{ ...row, txtDesc: row.id, ...(remark && { bubble: row.id }) }]),
  table(EXlsName.TXT_DESC, [
    { id: row.id, name, desc, ...(remark && { source: remark }), ...(offer && { source2: offer }) },
  ]),
  position(row.id, at),
];

/** A person or monster that stands on the map while it has a task or an event. */
export const visitor = (
  id: number,
  name: string,
  model: string,
  desc: string,
  at: Site,
  offer?: string,
): TableSource[] => npc({ id, type: EWorldNpcType.NPC, model, name, desc, offer }, at);

/** An NPC that is drawn into the map file. */
export const building = (row: Npc, at: Site): TableSource[] =>
  npc({ ...row, map: at.worldId, pos: [[at.x, at.y]] }, at);

export interface Answer extends Omit<ButtonRow, 'id' | 'txtButton'> {
  label: string;
  /** The tip when its need is not met. */
  lacking?: string;
  goods?: Goods[];
}

interface Event extends Omit<EventRow, 'npc' | 'buttons' | 'txtEvent'> {
  npc?: number;
  name: string;
  desc: string;
}

/** The buttons of the event or step `ownerId`, with their texts. It has two answers at most. */
export function buttonsOf(
  name: 'eventButton' | 'scriptButton',
  ownerId: number,
  answers: readonly Answer[],
): { ids: number[]; rows: TableSource[] } {
  const ids = answers.map((_, index) => ownerId + 50 * index);
  const buttons = answers.map(({ label: _label, lacking: _lacking, ...button }, index) => ({
    ...button,
    id: ids[index]!,
    txtButton: ids[index]!,
  }));
  const texts = answers.map(({ label, lacking }, index) => ({
    id: ids[index]!,
    name: label,
    ...(lacking && { infoTxt: lacking }),
  }));
  const references = { goods: EXlsName.GLOBAL_ITEM, npcUnlock: EXlsName.WORLD_NPC };
  return { ids, rows: [table(name, buttons, references), table(EXlsName.TXT_BUTTON, texts)] };
}

/** An event of the NPC with the same id, unless it names another. */
export function event({ name, desc, ...row }: Event, answers: readonly Answer[]): TableSource[] {
  const { ids, rows } = buttonsOf(EXlsName.EVENT_BUTTON, row.id, answers);
  return [
    table(EXlsName.EVENT_BASE, [{ npc: row.id, ...row, buttons: ids, txtEvent: row.id }], {
      npc: EXlsName.WORLD_NPC,
      position: EXlsName.MAP_POS,
      task: EXlsName.GLOBAL_TASK,
      collect: EXlsName.EVENT_COLLECT,
    }),
    table(EXlsName.TXT_EVENT, [{ id: row.id, name, desc }]),
    ...rows,
  ];
}

/** A token that has no place of its own. It stands wherever the realm places one of its events. */
export const wanderer = (id: number, name: string, icon: string, desc: string): TableSource[] => [
  table(EXlsName.WORLD_NPC, [{ id, type: EWorldNpcType.EVENT, model: token(icon), txtDesc: id }]),
  table(EXlsName.TXT_DESC, [{ id, name, desc }]),
];
