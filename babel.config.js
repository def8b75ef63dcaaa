/** Jest has no dynamic imports: what is loaded later becomes a promise of what is there. */
const importNow = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [name] = parentPath.node.arguments;
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${name}))`);
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { decorators: { version: '2023-11' } }]],
    env: { test: { plugins: [importNow] } },
  };
};
