module.exports = api => ({
  presets: ['babel-preset-expo'],
  // Jest has no native `import()`; lazily loaded screens need this in tests only.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
