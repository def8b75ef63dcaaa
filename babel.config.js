/** Jest has no dynamic imports: what is loaded later becomes a promise of what is there. */
const importNow = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [name] = parentPath.node.arguments;
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${name}))`);
    },
  },
});

const decorators = { version: '2023-11' };

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', { decorators }]],
    plugins: isTest ? [importNow] : [],
    // Every test is wired as the app is, and loads only those stores that it comes to ask for.
    overrides: isTest
      ? [
          {
            test: /src.app.(wiring|loads)\.ts$/,
            presets: [['babel-preset-expo', { decorators, lazyImports: () => true }]],
          },
        ]
      : [],
  };
};
