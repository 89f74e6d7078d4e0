import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import { useAppStore } from '@/core/useAppStore'
import { useWordTranslation } from './useWordTranslation'

jest.mock('@/core/supabaseService', () => ({
  SupabaseService: {
    getClient: () => ({
      auth: { getSession: async () => ({ data: { session: {} } }), onAuthStateChange: () => {} },
      functions: {
        invoke: async (_: string, { body }: { body: { nativeLanguage: string } }) => ({
          data: { translation: `coffee in ${body.nativeLanguage}` },
        }),
      },
    }),
  },
}))

test('words are translated anew when the learner changes their language', async () => {
  const client = new QueryClient()
  const { result } = renderHook(() => useWordTranslation('커피', '커피 주세요'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  })
  const isShown = (translation: string) => waitFor(() => expect(result.current.data).toEqual({ translation }))
  await isShown('coffee in en')
  act(() => useAppStore.setState({ userProfile: { native_language: 'ja' } as never }))
  await isShown('coffee in ja')
})
