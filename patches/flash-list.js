/**
 * A list that got shorter while it laid out threw "index out of bounds, not enough layouts", which ends the
 * application on a phone. Rows that are gone are neither measured nor drawn now. And a place whose row is gone stayed
 * when another took its new row: two views lay over each other, and a screen reader met both. Needed until a release
 * does so.
 */
module.exports = {
  name: '@shopify/flash-list',
  version: '2.3.3',
  changes: [
    {
      file: 'dist/recyclerview/RenderStackManager.js',
      from: `this.syncItem(nextIndex, nextItemType, nextStableId);
                        shouldDeleteKey = false;`,
      to: 'shouldDeleteKey = this.syncItem(nextIndex, nextItemType, nextStableId) !== key;',
    },
    {
      file: 'dist/recyclerview/RecyclerView.js',
      from: `        const layout = recyclerViewManager.getLayout(index);
        const width = `,
      to: `        const layout = recyclerViewManager.tryGetLayout(index);
        if (!layout) return;
        const width = `,
    },
    {
      file: 'dist/recyclerview/RecyclerView.js',
      from: 'getLayout: (index) => recyclerViewManager.getLayout(index)',
      to: 'getLayout: (index) => recyclerViewManager.tryGetLayout(index)',
    },
    {
      file: 'dist/recyclerview/ViewHolderCollection.js',
      from: `            const item = data[index];
`,
      to: `            const layout = getLayout(index);
            if (!layout) return null;
            const item = data[index];
`,
    },
    {
      file: 'dist/recyclerview/ViewHolderCollection.js',
      from: '...getLayout(index),',
      to: '...layout,',
    },
  ],
};
