/**
 * Sample parameters that open the artifact picker with artifact 3 selected.
 */
export default { lyArtifactSelect: { title: 'Artifacts', list: [3, 10, 4, 6, 8], curId: 3 } };
