import { defineConfig } from 'eslint/config';
import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';

/** Forbids these files to import from the folders that the pattern matches, also with `import()`. */
const layer = (files, folders, message) => {
  const regex = `^([.][.]\\x2f)+(${folders})\\x2f`;
  return {
    files: [`src/app/${files}/**/*.ts`],
    rules: {
      'no-restricted-imports': ['error', { patterns: [{ regex, message }] }],
      'no-restricted-syntax': [
        'error',
        { selector: `ImportExpression[source.value=/${regex}/]`, message },
      ],
    },
  };
};

export default defineConfig([
  { ignores: ['android', 'dist', '.angular', 'playwright-report', 'test-results'] },
  {
    files: ['**/*.ts'],
    extends: [
      tseslint.configs.strictTypeChecked,
      tseslint.configs.stylisticTypeChecked,
      angular.configs.tsRecommended,
    ],
    languageOptions: { parserOptions: { projectService: true } },
    processor: angular.processInlineTemplates,
    rules: {
      '@typescript-eslint/no-extraneous-class': [
        'error',
        { allowWithDecorator: true, allowStaticOnly: true },
      ],
      '@typescript-eslint/no-confusing-void-expression': ['error', { ignoreArrowShorthand: true }],
      '@typescript-eslint/restrict-template-expressions': ['error', { allowNumber: true }],
      '@typescript-eslint/no-floating-promises': [
        'error',
        { allowForKnownSafeCalls: [{ from: 'package', name: 'test', package: 'node:test' }] },
      ],
      // Form validators are static methods that are passed unbound.
      '@typescript-eslint/unbound-method': ['error', { ignoreStatic: true }],
      // The server sends empty strings for missing values, so `||` is often what we mean.
      '@typescript-eslint/prefer-nullish-coalescing': [
        'error',
        { ignorePrimitives: { string: true } },
      ],
      // Functions that parse JSON let the caller name the result's type.
      '@typescript-eslint/no-unnecessary-type-parameters': 'off',
      // This rule wrongly reports the instances that Angular injects.
      '@typescript-eslint/no-unsafe-class-instance-assignment': 'off',
    },
  },
  layer('core', 'shared|screens|shell|sign-in|_modules', 'core imports from no other folder.'),
  layer('shared', 'screens|shell|sign-in|_modules', 'shared imports only from core.'),
  layer('{screens,shell,sign-in}', '_modules', 'Only app.routes.ts imports a portal.'),
  layer('_modules', '[a-z]+-portali', 'Move what two portals share to screens.'),
  // The call centre mounts the citizen's pages under its own address.
  layer('_modules/hatvox-portali', '(?!vatandas)[a-z]+-portali', 'Move it to screens.'),
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
]);
