import auth from './es/auth.json'
import common from './es/common.json'
import conversation from './es/conversation.json'
import course from './es/course.json'
import feedback from './es/feedback.json'
import lessons from './es/lessons.json'
import profile from './es/profile.json'
import review from './es/review.json'
import settings from './es/settings.json'
import video from './es/video.json'

export default { common, auth, settings, profile, course, lessons, conversation, video, feedback, review }
