/** The game's colours; the client's labels take theirs from here too. */

/** Ink-green night, from the deepest to the lightest. */
export const night = {
  deep: '#0d1513',
  ink: '#14201d',
  shade: '#1c2d28',
  pine: '#24443f',
  mist: '#3c6259',
  haze: '#7fa597',
};

/** Old gold: frames, titles and the one main action. */
export const gold = { light: '#f6e6bd', main: '#e3c98c', dark: '#b78f4c', deep: '#7a5c2c', text: '#2c2111' };

/** Jade, for secondary actions. */
export const jade = { light: '#8fc0aa', main: '#3f6a5c', dark: '#2a4c41' };

export const cinnabar = { light: '#f0a08c', main: '#cf5140', dark: '#8a2e24' };

/** Text on dark backgrounds, and the background of light dialogs. */
export const paper = { main: '#e9e2cd', light: '#f4efdf', dim: '#a9c3b6', shade: '#d6cbae', edge: '#b9a77d' };

/** By quality, 0 to 7; the last one shimmers in many colours. */
export const qualities = ['#7f9a8c', '#7f9a8c', '#5f9f78', '#4f86b8', '#9468c4', '#d38f3a', '#cf5140', '#b9c4f2'];
