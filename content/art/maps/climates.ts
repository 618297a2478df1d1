/*
 * Holds one palette per climate as plain data. The ground painter looks up the entry for its
 * world's climate and hands it to its layers, which pick shades by position and mix neighbouring
 * ones, so swapping two entries of a triple would swap lights and shadows. Because the record is
 * keyed by Climate, a new climate does not compile until it has a complete palette.
 */
import type { Climate } from '../../world/maps/description';

/** From light to dark. */
export type Shades = readonly [light: string, middle: string, dark: string];

export interface Colours {
  ground: Shades;
  /** The strip along the water, and the bank's face. */
  shore: string;
  bank: string;
  water: Shades;
  road: Shades;
  /** The tops of the mountains, their faces and their shadows. */
  cap: string;
  rock: Shades;
  leaves: Shades;
  blossom: Shades;
  /**
   * May have any length but must not be empty: the ground texture picks an index at random below
   * the length, and an empty list would give it no colour.
   */
  flowers: readonly string[];
  fog: Shades;
}

export const climates: Record<Climate, Colours> = {
  meadow: {
    ground: ['#9dbb80', '#6f9d70', '#3f7058'],
    shore: '#c2c395',
    bank: '#56634a',
    water: ['#7cc3b4', '#489a9c', '#2a6878'],
    road: ['#dccfa2', '#c2b383', '#8a855c'],
    cap: '#4a92b4',
    rock: ['#c4d4a4', '#5aa48e', '#27504a'],
    leaves: ['#79b07a', '#3f7d5c', '#22503f'],
    blossom: ['#fbe0dc', '#efaab4', '#c0708a'],
    flowers: ['#f7efd0', '#f2c0c8', '#f0d478'],
    fog: ['#e9f1e6', '#bdd3c8', '#86a79f'],
  },
  desert: {
    ground: ['#e8c388', '#cf9f66', '#9c6446'],
    shore: '#a3a866',
    bank: '#7a5238',
    water: ['#86d4c0', '#3fa8a8', '#1f7384'],
    road: ['#f0dcae', '#b98556', '#8c5a3c'],
    cap: '#eaa468',
    rock: ['#d9845a', '#a9523e', '#66302e'],
    leaves: ['#f7d468', '#dd9f34', '#9c6224'],
    blossom: ['#f59a62', '#d4553c', '#8e2f2c'],
    flowers: ['#f6e6bd', '#b5533c'],
    fog: ['#f7e4c4', '#e2bd96', '#b98a70'],
  },
  snow: {
    ground: ['#e2ebf3', '#b7c9dd', '#7f95b8'],
    shore: '#edf5fa',
    bank: '#5b7ba6',
    water: ['#5fa0c2', '#2f6293', '#182f5a'],
    road: ['#c3ccdc', '#8f9db8', '#67769a'],
    cap: '#f4f9fd',
    rock: ['#9db3d4', '#5f76a4', '#333f6c'],
    leaves: ['#eef5fa', '#38697a', '#203f56'],
    blossom: ['#ffe6ea', '#e0607a', '#a03458'],
    flowers: ['#ffffff', '#d4ecff'],
    fog: ['#e4e9f8', '#b2bddc', '#7c88b4'],
  },
};
